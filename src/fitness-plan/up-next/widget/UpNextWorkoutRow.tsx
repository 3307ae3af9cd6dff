import { StyleSheet, View } from 'react-native';

import { rivuzeSpacing } from '#ui/tokens';

import { UP_NEXT_COMPONENT_IMG_SIZE } from '../cards/measures';
import { UpNextWorkoutComponentSmall } from '../cards/UpNextWorkoutComponentSmall';
import { SwapRecommendationsButton } from '../swap/SwapRecommendationsButton';
import { CheckInInformationButton } from '../workout/CheckInInformationButton';
import type { UpNextWorkout } from './mapStateToProps';

interface UpNextWorkoutRowProps {
  workout: UpNextWorkout;
  shownWorkoutIndex: number | undefined;
  disablePressingWorkout: boolean;
}

/** A workout that is still to be done, with its buttons below. */
export function UpNextWorkoutRow({ workout, ...card }: UpNextWorkoutRowProps) {
  const { cardData, recommendationId, alternatives } = workout;
  const isCheckIn = cardData.contentType === 'CHECK_IN_WORKOUT';
  const canSwap = alternatives.length > 0 && !card.disablePressingWorkout;

  return (
    <View>
      <UpNextWorkoutComponentSmall
        {...card}
        cardData={cardData}
        recommendationsSetId={recommendationId}
        sourcePage="PLAN_PAGE"
      />
      {(isCheckIn || canSwap) && (
        <View style={styles.more}>
          {isCheckIn && <CheckInInformationButton />}
          {canSwap && (
            <SwapRecommendationsButton
              title={cardData.title}
              alternatives={alternatives}
              recommendationId={recommendationId}
            />
          )}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  more: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.base,
    marginTop: rivuzeSpacing.small,
    marginStart: UP_NEXT_COMPONENT_IMG_SIZE + rivuzeSpacing.base,
  },
});
