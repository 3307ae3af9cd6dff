/*
 * Renders the two buttons of onboarding's last page, delayed and faded in by the times in
 * `finishDurations`. One value, `isDue`, both lets them render and starts the fade. The parent
 * owns the loading state, which also disables the link.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';

import { isDebugBuild } from '#platform/utilities';
import { easeTo, useDeferredTimeRendering } from '#ui/layout';
import { RivuzeButtonStacked } from '#ui/second-generation';

import { finishDurations } from '../finishDurations';
import { getString } from '../strings';

interface ExitOobeButtonProps {
  onPress: () => void;
  onLearnMorePress: () => void;
  isLoading: boolean;
}

/**
 * The buttons that end onboarding. They fade in after the video has played for a moment. In debug
 * builds they can be pressed before that.
 */
export function ExitOobeButton({ onPress, onLearnMorePress, isLoading }: ExitOobeButtonProps) {
  const isDue = useDeferredTimeRendering(finishDurations.buttonDelay);
  // Created once, so that a new render, such as a change of `isLoading`, keeps the opacity that
  // the fade has reached.
  const [opacity] = useState(() => new Animated.Value(0));

  useEffect(() => {
    if (!isDue) return undefined;
    const fade = easeTo(opacity, 1, finishDurations.buttonFade, Easing.linear);
    fade.start();
    return () => fade.stop();
  }, [isDue, opacity]);

  // Otherwise nothing is rendered before the delay ends, so no invisible button can be pressed. In
  // debug builds the buttons are there from the start, at opacity 0.
  if (!isDue && !isDebugBuild()) return null;
  return (
    <Animated.View style={{ opacity }}>
      <RivuzeButtonStacked
        buttonProps={{
          style: 'primary',
          title: getString('done'),
          testID: 'doneButton',
          isLoading,
          onPress,
        }}
        linkProps={{
          text: getString('oobe_end_button_learn_more'),
          testID: 'oobeEndLearnMoreButton',
          disabled: isLoading,
          onPress: onLearnMorePress,
        }}
      />
    </Animated.View>
  );
}
