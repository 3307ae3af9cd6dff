import { PageMessage } from '#ui/pages';

import { braskLocalization } from '../../strings';
import { StretchPicture } from '../../views/explanations';
import { useTakeMovement } from './useTakeMovement';

const { getString } = braskLocalization;

/**
 * Shown to people without an assessment: they have deleted theirs, never took one, or their first
 * couldn't be scored.
 */
export function NoAssessment({ isUnscored = false }: { isUnscored?: boolean }) {
  const onPress = useTakeMovement(true);

  return (
    <PageMessage
      picture={StretchPicture}
      title={getString(isUnscored ? 'results_unscored_title' : 'results_none_title')}
      text={getString(isUnscored ? 'results_unscored' : 'results_none')}
      action={{
        title: getString(isUnscored ? 'results_unscored_button' : 'welcome_start'),
        onPress,
      }}
    />
  );
}
