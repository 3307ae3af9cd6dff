import { useStoreSelector } from '#core/store';
import { RivuzeFullPageErrorMessage } from '#ui/pages';

import { braskLocalization } from '../../strings';
import { NoAssessment } from '../landing/NoAssessment';
import type { AskedStatus } from './useAskedSession';

const { getString } = braskLocalization;

interface MissingResultProps {
  /** Of the result that the page was opened for. */
  status?: AskedStatus;
  onTryAgain: () => void;
}

/** In place of the scores: there are none, or none could be loaded. */
export function MissingResult({ status = 'loaded', onTryAgain }: MissingResultProps) {
  const error = useStoreSelector(
    ({ braskDomain }) => braskDomain?.sessionDataResultsState.sessionDataResultsError,
  );
  if (status === 'unscored') return <NoAssessment isUnscored />;
  if (status !== 'failed' && !error) return <NoAssessment />;
  return (
    <RivuzeFullPageErrorMessage
      title={getString('results_failed_title')}
      text={getString('results_failed')}
      onPressTryAgain={onTryAgain}
    />
  );
}
