import { useStoreSelector } from '#core/store';
import { RivuzeFullPageErrorMessage } from '#ui/pages';

import { braskLocalization } from '../../strings';
import { NoAssessment } from '../landing/NoAssessment';
import type { AskedStatus } from './useAskedSession';

const { getString } = braskLocalization;

interface MissingResultProps {
  /** The state of the result for which the page was opened. */
  status?: AskedStatus;
  onTryAgain: () => void;
}

/** Shown in place of the scores when there are none, or loading has failed. */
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
