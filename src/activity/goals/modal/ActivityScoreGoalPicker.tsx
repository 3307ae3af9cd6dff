import { StyleSheet, View } from 'react-native';

import { activityLocalization } from '#activity/strings';
import { NativePicker } from '#native/picker';
import { range } from '#platform/utilities';
import { RivuzeLinkButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

const { getString } = activityLocalization;

const LOWEST = 50;
const HIGHEST = 2500;
const STEP = 5;

const GOALS = range(LOWEST / STEP, HIGHEST / STEP + 1).map((steps) => ({
  value: steps * STEP,
  label: getString('activity_unit_points_value_display', { value: steps * STEP }),
}));

interface ActivityScoreGoalPickerProps {
  selectedScoreGoal: number;
  onScoreGoalPicked: (goal: number) => void;
  onLinkPress: () => void;
}

export function ActivityScoreGoalPicker(props: ActivityScoreGoalPickerProps) {
  const title = getString('activity_goals_weekly_activity_goal');

  return (
    <View testID="RootComponentView" style={styles.root}>
      <RivuzeText role="heading" style={styles.title}>
        {title}
      </RivuzeText>
      <RivuzeText style={styles.text}>
        {getString('activity_goals_weekly_activity_goal_description')}
      </RivuzeText>
      <View style={styles.line}>
        <RivuzeText style={styles.text}>
          {getString('activity_goals_weekly_activity_goal_recommendation')}
        </RivuzeText>
        <RivuzeLinkButton
          size="small"
          text={getString('learn_more')}
          onPress={props.onLinkPress}
          testID="learnMoreLink"
        />
      </View>
      <NativePicker
        testID="PickerComponent"
        accessibilityLabel={title}
        prompt={title}
        style={styles.picker}
        items={GOALS}
        selectedValue={props.selectedScoreGoal}
        onValueChange={(goal) => props.onScoreGoalPicked(goal)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  root: { gap: rivuzeSpacing.small },
  title: { ...rivuzeFontsV2.h3, color: rivuzeColorsV2.brandText, textAlign: 'center' },
  text: { ...rivuzeFontsV2.base, textAlign: 'center' },
  picker: { ...rivuzeFontsV2.medium, color: rivuzeColorsV2.baseText },
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: rivuzeSpacing.small,
  },
});
