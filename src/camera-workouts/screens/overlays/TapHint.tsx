import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { storage } from '#camera-workouts/base';
import { isTrainerShown, isWaitingForPreconditions } from '#camera-workouts/rules';
import {
  aiwActionCreators,
  aiwStateOf,
  isExperienceInterrupted,
  type RAiwState,
} from '#camera-workouts/slice';
import { aiwLocalization } from '#camera-workouts/strings';
import { ZIndices } from '#camera-workouts/views';
import { dispatch, useStoreSelector } from '#core/store';
import { ONE_SECOND_MS } from '#platform/utilities';
import { RivuzeText } from '#ui/text';
import { cornerRadius, rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

const DURATION = 5 * ONE_SECOND_MS;

const isWanted = ({ experienceState, generalState }: RAiwState) =>
  generalState.tapTheScreenShownCount === 0 &&
  isTrainerShown(experienceState.experienceStage) &&
  !isWaitingForPreconditions(experienceState) &&
  !isExperienceInterrupted(experienceState.interruptState.interruptType);

/** Notes that the person has seen the hint for long enough. */
function countHint() {
  dispatch(aiwActionCreators.setTapTheScreenShownCount(1));
  void storage.prod.tapTheScreenShownCount.write(1);
}

/**
 * A hint that a tap pauses the workout. It shows in a person's first workout, as there's no button
 * for it.
 */
export function TapHint() {
  const isShown = useStoreSelector((state) => isWanted(aiwStateOf(state)));
  useEffect(() => {
    if (!isShown) return undefined;
    const timer = setTimeout(countHint, DURATION);
    return () => clearTimeout(timer);
  }, [isShown]);

  return (
    isShown && (
      // On Android a text always takes touches, and many people tap right here.
      <View style={styles.hint}>
        <RivuzeText role="status" style={styles.text}>
          {aiwLocalization('TAP_TO_PAUSE')}
        </RivuzeText>
      </View>
    )
  );
}

const styles = StyleSheet.create({
  hint: {
    position: 'absolute',
    // This leaves room for two lines of captions.
    bottom: '26%',
    alignSelf: 'center',
    zIndex: ZIndices.VideoOverlay,
    paddingVertical: rivuzeSpacing.small,
    paddingHorizontal: rivuzeSpacing.base,
    borderRadius: cornerRadius,
    backgroundColor: rivuzeColorsV2.coreDark,
    opacity: 0.85,
    pointerEvents: 'none',
  },
  text: { color: rivuzeColorsV2.coreWhite },
});
