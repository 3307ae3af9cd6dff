import { StyleSheet, View } from 'react-native';

import { usePlanAnswer } from '#fitness-plan/data';
import {
  PfpAdherenceWidget,
  PfpTrainerTipOverride,
  PfpWeeklyPreviewToggleable,
} from '#fitness-plan/up-next';
import { rivuzeSpacing } from '#ui/tokens';

import { useDisplayOptions } from '../data/displayOptions';
import { useComponentMountMetric } from '../data/hubMetrics';
import { FitnessInterventionWrapper } from './FitnessInterventionWrapper';
import { FitnessTipMessage } from './FitnessTipMessage';

/** Shows the week's progress and the trainer's comment. Without a plan, it's empty. */
export function FitnessPersonalizedCard() {
  useComponentMountMetric('PersonalizedCardMount');
  const { enableInsightsTrainerTip, enablePFPInterventions } =
    useDisplayOptions('fitnessPersonalizedCard');
  const { answer } = usePlanAnswer();
  if (answer === 'none' || answer === 'failed') return null;

  const tip = enableInsightsTrainerTip ? <FitnessTipMessage /> : undefined;

  return (
    <>
      <View style={styles.card}>
        <PfpAdherenceWidget />
        {enablePFPInterventions ? (
          <FitnessInterventionWrapper smartTrainerTip={tip} />
        ) : (
          <PfpTrainerTipOverride trainerTip={tip} />
        )}
      </View>
      <PfpWeeklyPreviewToggleable />
    </>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: rivuzeSpacing.medium,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingVertical: rivuzeSpacing.medium,
  },
});
