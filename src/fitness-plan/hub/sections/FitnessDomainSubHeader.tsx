import { useMidnightRolloverLocalDateRefresh } from '#biometrics/data';
import { getString } from '#fitness-plan/strings';
import { RivuzeHeaderSubHeaderText } from '#ui/headers';
import { rivuzeFontsV2 } from '#ui/tokens';

import { getCurrentWeekRange } from '../data/weeks';

interface FitnessDomainSubHeaderProps {
  /** How many workouts a week the plan asks for. */
  outcomeGoalDuration?: number;
  /** The plan's length in weeks. */
  planDuration?: { planLength: number };
  enableBeta2Header: boolean;
  /** The start date of the running plan. */
  startDate?: string;
}

/** Keeps the line's height while its text isn't known. */
const BLANK = ' ';

function describePlan({ outcomeGoalDuration, planDuration }: FitnessDomainSubHeaderProps) {
  if (!planDuration) return { title: BLANK, accessibilityLabel: BLANK };
  const { planLength } = planDuration;
  const values = {
    planLength: String(planLength),
    planUnit: getString(planLength > 1 ? 'multiple_week' : 'single_week'),
    outcomeGoal: outcomeGoalDuration || BLANK,
  };
  return {
    title: getString('subHeader', values),
    accessibilityLabel: getString('subHeader_accessibility_label', values),
  };
}

const describeWeek = ({ startDate }: FitnessDomainSubHeaderProps) => ({
  title: getCurrentWeekRange(startDate),
  accessibilityLabel: getCurrentWeekRange(startDate, { accessible: true }),
});

/** Shows "12 weeks | 3x per week", or this week's dates. */
export function FitnessDomainSubHeader(props: FitnessDomainSubHeaderProps) {
  useMidnightRolloverLocalDateRefresh();
  const text = props.enableBeta2Header ? describePlan(props) : describeWeek(props);
  return (
    <RivuzeHeaderSubHeaderText
      {...text}
      upperCaseTitle={!props.enableBeta2Header}
      style={rivuzeFontsV2.base}
    />
  );
}
