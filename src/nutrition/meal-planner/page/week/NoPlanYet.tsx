import { StyleSheet } from 'react-native';

import { getString } from '#nutrition/strings';
import { RivuzeActivityIndicator } from '#ui/loading';
import { RivuzeFullPageErrorMessage } from '#ui/pages';
import { LiveRegion, RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import type { WeekPlan } from './createWeekPlan';

export const PlanOnItsWay = ({ isPlanning }: { isPlanning: boolean }) => (
  <LiveRegion role="status" style={styles.loading}>
    <RivuzeActivityIndicator />
    {isPlanning && (
      <RivuzeText style={styles.planning}>{getString('meal_planner_planning')}</RivuzeText>
    )}
  </LiveRegion>
);

const PLANNING_FAILED = {
  title: getString('meal_planner_planning_failed_title'),
  text: getString('meal_planner_planning_failed_text'),
};

interface NoPlanYetProps {
  plan: WeekPlan;
  onTryAgain: () => void;
}

/** Takes the place of unknown meals: says that they are being loaded, or why they can't be. */
export function NoPlanYet({ plan, onTryAgain }: NoPlanYetProps) {
  const { error, planningError, isPlanning } = plan;
  if (!error) return <PlanOnItsWay isPlanning={isPlanning} />;
  return (
    <RivuzeFullPageErrorMessage
      {...(planningError && PLANNING_FAILED)}
      onPressTryAgain={onTryAgain}
    />
  );
}

const styles = StyleSheet.create({
  loading: { alignItems: 'center', gap: rivuzeSpacing.base, paddingTop: rivuzeSpacing.huge },
  planning: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.core800 },
});
