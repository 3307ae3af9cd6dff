import { activityLocalization } from '#activity/strings';
import { navigate } from '#core/navigation';
import { SettingSectionItem } from '#ui/lists';

import { IcoActivityGoal } from './pictures';
import { useGetActivityScoreGoalValue } from './useGetActivityScoreGoalValue';

const { getString } = activityLocalization;

/** The weekly goal's row on the main settings page. */
export default function ActivityGoalsSectionItem() {
  const goal = useGetActivityScoreGoalValue('ActivityGoalsSectionItem');
  if (goal === null) return null;

  return (
    <SettingSectionItem
      name={getString('activity_goals_goals')}
      description={getString('activity_goals_settings_description', { value: goal })}
      icon={IcoActivityGoal}
      onPress={() => navigate('ActivityGoalsSettingsPage')}
      testID="settings-item"
    />
  );
}
