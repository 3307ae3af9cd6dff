import { StyleSheet } from 'react-native';

import { activityLocalization } from '#activity/strings';
import { SettingSectionItem } from '#ui/lists';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { RivuzeText } from '#ui/text';
import { rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { useWeeklyGoalModal } from './modal/useWeeklyGoalModal';
import { GoalPicture } from './pictures';
import { useGetActivityScoreGoalValue } from './useGetActivityScoreGoalValue';

const { getString } = activityLocalization;

const PAGE_NAME = 'ActivityGoalsSettingsPage';

export default function ActivityGoalsSettingsPage() {
  const goal = useGetActivityScoreGoalValue(PAGE_NAME);
  const { requestShowModal, modal } = useWeeklyGoalModal(goal ?? 0, PAGE_NAME);

  return (
    <RivuzeNavigationScrollingChildPage
      title={getString('activity_goals_goals')}
      testID="navigationScrollingChildPage"
    >
      <SettingSectionItem
        name={getString('activity_goals_weekly_activity_goal')}
        description={
          goal === null
            ? getString('rivuze_null_data_value')
            : getString('activity_unit_points_value_display', { value: goal })
        }
        onPress={goal === null ? undefined : requestShowModal}
      />
      <GoalPicture style={styles.picture} />
      <RivuzeText style={styles.text}>
        {getString('activity_goals_weekly_score_description')}
      </RivuzeText>
      {modal}
    </RivuzeNavigationScrollingChildPage>
  );
}

const styles = StyleSheet.create({
  picture: { alignSelf: 'center', marginTop: rivuzeSpacing.large },
  text: { ...rivuzeFontsV2.paragraphBase, margin: rivuzeSpacing.outsideGutter },
});
