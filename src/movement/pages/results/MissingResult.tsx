import { usePageHandle } from '#core/navigation';
import { useStoreSelector } from '#core/store';
import { ErrorPicture } from '#ui/icons';
import { ErrorMessage } from '#ui/pages';

import { BraskCommonButton } from '../../parts/pieces';
import { Notice } from '../../parts/texts';
import { braskLocalization } from '../../strings';

const { getString } = braskLocalization;

function NoAssessment() {
  const page = usePageHandle();

  return (
    <Notice title={getString('results_none_title')} text={getString('results_none')}>
      <BraskCommonButton
        title={getString('results_none_button')}
        onPress={() => page.popTo('BraskMainPageWrapper', { pageToShow: 'WelcomePage' })}
      />
    </Notice>
  );
}

interface MissingResultProps {
  /** The page was opened for a result that can't be had. */
  hasFailed?: boolean;
  onTryAgain: () => void;
}

/** In place of the scores: there are none, or none could be loaded. */
export function MissingResult({ hasFailed, onTryAgain }: MissingResultProps) {
  const error = useStoreSelector(
    ({ braskDomain }) => braskDomain?.sessionDataResultsState.sessionDataResultsError,
  );
  if (!hasFailed && !error) return <NoAssessment />;
  return (
    <ErrorMessage
      picture={ErrorPicture}
      title={getString('results_failed_title')}
      message={getString('results_failed')}
      onTryAgain={onTryAgain}
    />
  );
}
