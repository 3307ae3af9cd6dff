import { StyleSheet, View } from 'react-native';

import { getString } from '#nutrition/strings';
import { RivuzeActivityIndicator } from '#ui/loading';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import type { WeekPlan } from './createWeekPlan';
import { PlanError } from './PlanError';

export const PlanOnItsWay = ({ isPlanning }: { isPlanning: boolean }) => (
  <View aria-live="polite" style={styles.loading}>
    <RivuzeActivityIndicator />
    {isPlanning && (
      <RivuzeText style={styles.planning}>{getString('meal_planner_planning')}</RivuzeText>
    )}
  </View>
);

interface NoPlanYetProps {
  plan: WeekPlan;
  onTryAgain: () => void;
}

/** In place of meals that nobody knows: they are on their way, or why they aren't. */
export function NoPlanYet({ plan, onTryAgain }: NoPlanYetProps) {
  const { error, planningError, isPlanning } = plan;
  if (error) {
    return <PlanError isAlone isOfPlanning={!!planningError} onTryAgain={onTryAgain} />;
  }
  return <PlanOnItsWay isPlanning={isPlanning} />;
}

const styles = StyleSheet.create({
  loading: { alignItems: 'center', gap: rivuzeSpacing.base, paddingTop: rivuzeSpacing.huge },
  planning: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.core800 },
});
