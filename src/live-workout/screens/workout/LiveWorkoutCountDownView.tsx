/*
 * Counts down the seconds before a workout on a full page and then tells the parent. Each second
 * is a state change that sets the next timeout, until zero is reached and the callback is called.
 * Going to the background jumps straight to zero and so takes the same way out. The fade-in runs
 * beside this and doesn't affect the count.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, StyleSheet, useAnimatedValue } from 'react-native';

import { liveWorkoutLocalization } from '#live-workout/strings';
import { onAppStateChange } from '#native';
import { ONE_SECOND_MS } from '#platform/utilities';
import { easeTo } from '#ui/layout';
import { RivuzeLivePageContentWrapper } from '#ui/pages';
import { LiveRegion, RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2, rivuzeDurations, rivuzeFontsV2 } from '#ui/tokens';

interface LiveWorkoutCountDownViewProps {
  maxCountDownSeconds: number;
  /** Called once, when the countdown ends. */
  isFinishedCallback: (isFinished: true) => void;
}

export function LiveWorkoutCountDownView(props: LiveWorkoutCountDownViewProps) {
  const [secondsLeft, setSecondsLeft] = useState(props.maxCountDownSeconds);
  const isOver = secondsLeft <= 0;
  // As an effect event, this calls the parent's latest callback without being a dependency, so a
  // new function neither restarts the current second nor finishes twice.
  const finish = useEffectEvent(() => props.isFinishedCallback(true));

  // From 3, the page shows 3, 2 and 1 for about a second each and finishes when the state becomes
  // 0. A start value of 0 finishes right after mounting.
  useEffect(() => {
    if (isOver) {
      finish();
      return undefined;
    }
    const timer = setTimeout(() => setSecondsLeft(secondsLeft - 1), ONE_SECOND_MS);
    // A jump to 0 also clears the waiting timeout, which would otherwise set the old count minus
    // one and bring the number back.
    return () => clearTimeout(timer);
  }, [secondsLeft, isOver]);

  // If the person leaves, the countdown ends at once, as it would stand still in a pocket.
  useEffect(() => onAppStateChange((state) => state === 'background' && setSecondsLeft(0)), []);

  const opacity = useAnimatedValue(0.1);
  useEffect(() => {
    const fade = easeTo(opacity, 1, rivuzeDurations.press);
    fade.start();
    return () => fade.stop();
  }, [opacity]);

  // At the end both texts are emptied, so the live region has no number left to announce while the
  // parent changes the view.
  return (
    <RivuzeLivePageContentWrapper fullpage>
      <Animated.View style={{ opacity }}>
        <LiveRegion aria-live="assertive" style={styles.centred}>
          <RivuzeText testID="liveWorkoutCountDownNumber" style={styles.number}>
            {isOver ? '' : secondsLeft}
          </RivuzeText>
          <RivuzeText style={styles.getReady}>
            {isOver ? '' : liveWorkoutLocalization.getString('live_workout_get_ready')}
          </RivuzeText>
        </LiveRegion>
      </Animated.View>
    </RivuzeLivePageContentWrapper>
  );
}

const styles = StyleSheet.create({
  centred: { alignItems: 'center' },
  number: { ...rivuzeFontsV2.numberLive, color: rivuzeColorsV2.coreWhite },
  getReady: {
    fontFamily: fontsV2.orlenDisplay.bold,
    fontSize: 38,
    lineHeight: 46,
    color: rivuzeColorsV2.coreWhite,
  },
});
