import type { ReactNode } from 'react';

import { WaitsForPage } from '#programs/base';

import { NotUpdated } from '../guards/NotUpdated';

interface KnownContentProps {
  /** The state of the load for newer data. */
  status: 'loading' | 'error' | 'success';
  failureText?: string;
  /**
   * Loads again. The status has to stay until there is an answer, or the banner would disappear and
   * come back.
   */
  onTryAgain: () => void;
  children: ReactNode;
}

/**
 * Shows a page's known content while newer data loads. One banner reports a failure for all its
 * parts.
 */
export const KnownContent = (props: KnownContentProps) => (
  <WaitsForPage value={props.status !== 'success'}>
    {props.status === 'error' && (
      <NotUpdated text={props.failureText} onTryAgain={props.onTryAgain} />
    )}
    {props.children}
  </WaitsForPage>
);
