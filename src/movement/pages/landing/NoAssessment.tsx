import { braskLocalization } from '../../strings';
import { BraskCommonButton } from '../../views/controls';
import { Notice } from '../../views/explanations';
import { useTakeMovement } from './useTakeMovement';

const { getString } = braskLocalization;

/** They have deleted their assessments, have come here without one, or their first couldn't be scored. */
export function NoAssessment({ isUnscored = false }: { isUnscored?: boolean }) {
  const onTakeMovementPress = useTakeMovement(true);

  return (
    <Notice
      title={getString(isUnscored ? 'results_unscored_title' : 'results_none_title')}
      text={getString(isUnscored ? 'results_unscored' : 'results_none')}
    >
      <BraskCommonButton
        title={getString(isUnscored ? 'results_unscored_button' : 'welcome_start')}
        onPress={onTakeMovementPress}
      />
    </Notice>
  );
}
