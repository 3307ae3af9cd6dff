/*
 * Draws activity points and their unit inside a small animated ring. The same points feed the ring
 * and the number, but null is treated differently: the ring gets 0, while the number gets the null
 * itself and can tell it from a real 0.
 */
import { View } from 'react-native';

import { activityLocalization } from '#activity/strings';
import {
  ExperimentalRivuzeAnimatedCircleV4,
  getActivityRingConfig,
  RivuzeBasicScore,
  type RingForm,
  type RivuzeAnimatedCircleV4Props,
} from '#ui/numbers';
import { rivuzeFontsV2 } from '#ui/tokens';

const { getString } = activityLocalization;

interface ActivityMiniScoreCircleProps {
  points: number | null;
  /** The points that fill the ring once. By default it's the usual goal. */
  goal?: number;
  miniCircleForm?: RingForm;
  /**
   * Both the width and the height, for the box as well as the ring.
   */
  size?: number;
  celebration?: RivuzeAnimatedCircleV4Props['scoreCelebrationAnimation'];
  onPress?: () => void;
  testID?: string;
}

export function ActivityMiniScoreCircle(props: ActivityMiniScoreCircleProps) {
  const { points, goal, miniCircleForm = 'no-counter-ring', size = 72 } = props;
  // A number of four digits, such as 1200, switches to `numberBase`, while 999 still has
  // `numberMedium`. Null gives an empty text and so counts as short.
  const isLong = String(points ?? '').length > 3;

  // Without a goal, or with a goal of 0, the ring gets no `scoreConfigs` and keeps its own
  // default.
  return (
    <View style={{ width: size, height: size }}>
      <ExperimentalRivuzeAnimatedCircleV4
        type="activity"
        form={miniCircleForm}
        size={size}
        innerRingScore={points ?? 0}
        scoreConfigs={goal ? getActivityRingConfig(goal) : undefined}
        scoreCelebrationAnimation={props.celebration}
      >
        <RivuzeBasicScore
          testID={props.testID}
          score={points}
          unitSingular={getString('activity_domain_point_abbreviation_singular')}
          unitPlural={getString('activity_domain_point_abbreviation_plural')}
          scoreStyle={isLong ? rivuzeFontsV2.numberBase : rivuzeFontsV2.numberMedium}
          unitStyle={rivuzeFontsV2.tiny}
          onPress={props.onPress}
        />
      </ExperimentalRivuzeAnimatedCircleV4>
    </View>
  );
}
