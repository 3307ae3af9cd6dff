import type { StyleProp, ViewStyle } from 'react-native';

import { getPfpDomain } from '#fitness-plan';
import { navigateToMovementAssessment } from '#fitness-plan/actions';
import { PfpLog } from '#fitness-plan/base';
import { getCurrentWeekOfPlan } from '#fitness-plan/data';
import { getString } from '#fitness-plan/strings';

import { TipWithLink } from './TipWithLink';

function takeAssessment() {
  PfpLog.info('User pressed "take movement assessment" button in trainer tip.');
  navigateToMovementAssessment();
}

/** The trainer asks for a movement assessment. */
export function MovementTrainerTip({ containerStyle }: { containerStyle?: StyleProp<ViewStyle> }) {
  const week = getCurrentWeekOfPlan(getPfpDomain()) ?? 1;

  return (
    <TipWithLink
      containerStyle={containerStyle}
      text={
        week === 1
          ? getString('take_movement_assessment_tip_first_week')
          : getString('take_movement_assessment_tip', { WEEKS: week })
      }
      linkText={getString('take_movement_link_text')}
      onPressLink={takeAssessment}
    />
  );
}
