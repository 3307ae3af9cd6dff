import { StyleSheet, View } from 'react-native';

import { Core, type Sleep } from '#presentation/schema';
import { createTestIDProp } from '#ui/base';
import type { Picture } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import {
  IconSinglesGoal,
  IconSinglesTimer,
  IconSinglesVideo,
  IconSinglesVolume,
} from '../../pictures';
import { sleepLocalization } from '../../strings';

const ICON_SIZE = 24;
const HEARD_TECHNIQUES = ['Sounds', 'Stories'];

interface GoalDisplayWidgetTupleProps {
  svg: Picture;
  text: string | null | undefined;
  testID: string;
}

function GoalDisplayWidgetTuple({ svg: Icon, text, testID }: GoalDisplayWidgetTupleProps) {
  return (
    <View {...createTestIDProp(testID)} style={styles.tuple}>
      <Icon width={ICON_SIZE} height={ICON_SIZE} />
      <RivuzeText style={styles.text}>
        {text ?? sleepLocalization.getString('sleep_score_no_data')}
      </RivuzeText>
    </View>
  );
}

/** The record's unit isn't read: these lengths are always in minutes. */
function describeLength(duration: Sleep.GoalDisplayV1['duration']): string | null {
  const value = duration instanceof Core.DurationV8 ? duration.value : null;
  return value == null ? null : `${value} Min`;
}

/** What a piece of sleep content is, how long it takes, and what it's good for. */
export default function GoalDisplayWidget({
  technique,
  duration,
  goal,
}: Pick<Sleep.GoalDisplayV1, 'technique' | 'duration' | 'goal'>) {
  const isHeard = HEARD_TECHNIQUES.includes(technique ?? '');

  return (
    <View style={styles.row}>
      <GoalDisplayWidgetTuple
        svg={isHeard ? IconSinglesVolume : IconSinglesVideo}
        text={technique}
        testID="technique"
      />
      <GoalDisplayWidgetTuple
        svg={IconSinglesTimer}
        text={describeLength(duration)}
        testID="duration"
      />
      <GoalDisplayWidgetTuple svg={IconSinglesGoal} text={goal} testID="goal" />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: rivuzeSpacing.medium,
    rowGap: rivuzeSpacing.small,
    padding: rivuzeSpacing.outsideGutter,
  },
  tuple: { flexDirection: 'row', alignItems: 'center', gap: rivuzeSpacing.small },
  text: { ...rivuzeFontsV2.medium, flexShrink: 1, color: rivuzeColorsV2.baseText },
});
