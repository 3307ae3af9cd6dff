import type { ReactNode } from 'react';

import { WaitsForPage } from '#programs/base';

import { NotUpdated } from '../guards/NotUpdated';

interface KnownContentProps {
  /** Of what is newer. */
  status: 'loading' | 'error' | 'success';
  failureText?: string;
  /** It leaves the status as it is until there is an answer: the banner would come and go. */
  onTryAgain: () => void;
  children: ReactNode;
}

/** What a page knows already while it loads. One banner tells of a failure, for all its parts. */
export const KnownContent = (props: KnownContentProps) => (
  <WaitsForPage value={props.status !== 'success'}>
    {props.status === 'error' && (
      <NotUpdated text={props.failureText} onTryAgain={props.onTryAgain} />
    )}
    {props.children}
  </WaitsForPage>
);
