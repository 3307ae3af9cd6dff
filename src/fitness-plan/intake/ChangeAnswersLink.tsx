import { StyleSheet } from 'react-native';

import type { IntakeFlowStep } from '#fitness-plan/base';
import { getString } from '#fitness-plan/strings';
import { usePageInsets } from '#ui/pages';
import { RivuzeLinkButton } from '#ui/second-generation';
import { minTouchSize, rivuzeColorsV2 as colors, rivuzeSpacing as spacing } from '#ui/tokens';

/** Between the questions and the plan, where something can be read. */
const STEPS: readonly IntakeFlowStep[] = [
  'QUESTIONNAIRE_END_PAGE',
  'RESTING_HEART_RATE_EDUCATION',
  'PRE_MOVEMENT_ASSESSMENT',
  'PRE_BODY_SCAN',
  'BENCHMARK_RESULTS_PAGE',
  'WORKOUT_FREQUENCY_PICKER',
];

interface ChangeAnswersLinkProps {
  step: IntakeFlowStep;
  onPress: () => void;
}

/** Over the page's picture, across from its close button. */
export function ChangeAnswersLink({ step, onPress }: ChangeAnswersLinkProps) {
  const { top } = usePageInsets();
  if (!STEPS.includes(step)) return null;
  return (
    <RivuzeLinkButton
      size="small"
      text={getString('intake_change_answers')}
      textStyle={styles.text}
      containerStyle={[styles.link, { top }]}
      onPress={onPress}
    />
  );
}

const styles = StyleSheet.create({
  link: {
    position: 'absolute',
    left: spacing.medium,
    minHeight: minTouchSize,
    justifyContent: 'center',
  },
  text: { color: colors.brand800 },
});
