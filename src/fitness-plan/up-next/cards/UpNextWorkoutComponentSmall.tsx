/*
 * Draws one workout as a row by handing its picture, number, title and subtitle to
 * `UpNextComponentCard`, which shows a skeleton until the workout's data is there. A press goes
 * through `press`, which logs it where that is due, opens the workout and then tells the caller.
 * With presses disabled, the card is told to ignore them, and a half-transparent white cover is
 * laid over it.
 */
import { StyleSheet, View } from 'react-native';

import { pfpAnalyticsEventLogger } from '#fitness-plan/base';
import type { WorkoutCardData } from '#fitness-plan/data';
import { getString } from '#fitness-plan/strings';
import { useSafeWindowDimensions } from '#ui/base';
import { rivuzeColorsV2 } from '#ui/tokens';

import { onPressLabsWorkoutCardCallbacks } from '../workout/onPressLabsWorkoutCardCallbacks';
import { UpNextComponentCard } from './UpNextComponentCard';
import { WorkoutPicture } from './WorkoutPicture';

interface UpNextWorkoutComponentSmallProps {
  cardData?: WorkoutCardData;
  /** The id of the recommendation set, and from "BETA 2" on of the recommendation. */
  recommendationsSetId?: string;
  disablePressingWorkout?: boolean;
  /** The workout's number, from 1. Without it, none shows. */
  shownWorkoutIndex?: number;
  /** Called after the workout's page has opened. */
  onWorkoutPress?: () => void;
  /**
   * Falls back to the window's width, so it's only needed where the row doesn't span the screen.
   */
  width?: number;
  isLoading?: boolean;
  sourcePage?: 'PLAN_PAGE';
}

/** A workout of the plan. If it's started here, it counts for the plan. */
export function UpNextWorkoutComponentSmall(props: UpNextWorkoutComponentSmallProps) {
  const { cardData, recommendationsSetId, shownWorkoutIndex, disablePressingWorkout } = props;
  const window = useSafeWindowDimensions();

  function press() {
    if (props.sourcePage === 'PLAN_PAGE' && cardData) {
      pfpAnalyticsEventLogger.logUpNextWorkoutInteraction(
        cardData.contentType,
        'NOT_PRIMARY_WORKOUT',
      );
    }
    if (cardData && recommendationsSetId) {
      // The first call returns the handler for this workout, and the second pair of parentheses
      // runs it.
      onPressLabsWorkoutCardCallbacks(cardData, recommendationsSetId)();
    }
    props.onWorkoutPress?.();
  }

  // An index of 0 counts as none, which is why the numbers start at 1. Missing data gives the
  // skeleton even if `isLoading` is false. The cover comes after the card so that it is drawn on
  // top of it.
  return (
    <View>
      <UpNextComponentCard
        label={shownWorkoutIndex ? getString('workout_x', { INDEX: shownWorkoutIndex }) : undefined}
        title={cardData?.title}
        subtitleTags={cardData?.subTitle}
        imageElement={cardData && <WorkoutPicture cardData={cardData} />}
        isSkeletonLoading={props.isLoading || !cardData}
        disablePress={disablePressingWorkout}
        onPress={press}
        windowWidth={props.width ?? window.width}
      />
      {disablePressingWorkout && <View testID="workout-cover" style={styles.cover} />}
    </View>
  );
}

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    opacity: 0.5,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
});
