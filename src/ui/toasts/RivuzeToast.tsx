import { use, useEffect, useEffectEvent, useState } from 'react';
import { Animated, StyleSheet, useAnimatedValue } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { useScreenReader } from '#ui/base';
import { easeTo } from '#ui/layout';
import { Announcement } from '#ui/text';
import {
  cornerRadius,
  rivuzeColorsV2,
  rivuzeDurations,
  rivuzeSpacing,
  selectForMireoLite,
} from '#ui/tokens';

import type { Toast, ToastType } from './queue/Toast';
import { toastApi } from './queue/toastApi';
import { useToastState } from './queue/useToastState';
import { createToastStay, type ToastStay } from './toastStay';
import { RivuzeInteractionToast } from './views/RivuzeInteractionToast';
import { RivuzeMessageToast } from './views/RivuzeMessageToast';

const BACKGROUNDS: Record<ToastType, string> = {
  default: rivuzeColorsV2.coreDark,
  success: selectForMireoLite(rivuzeColorsV2.brand700, rivuzeColorsV2.brand650),
  error: rivuzeColorsV2.error,
};

/** Over the title: clear of what the page shows, of its main action and of the keyboard. */
const DISTANCE_FROM_TOP = rivuzeSpacing.tiny;
/** Beside the back arrow or the cross, whichever side that is on: it may be the only way out. */
const DISTANCE_FROM_EDGE = rivuzeSpacing.outsideGutter + rivuzeSpacing.large;

interface RivuzeToastProps extends Toast {
  /** Called once, when the toast has gone and is off the queue. */
  onDone?: () => void;
  stay?: ToastStay;
  hasWaited?: boolean;
}

/**
 * Who listens needs time to come to an action: it stays until it's used or dismissed, or until its
 * time is up and another toast has something to say.
 */
function useIsHeld(hasAction: boolean) {
  const isReaderOn = useScreenReader();
  const isFollowed = useToastState().toast.length > 1;
  const [hasFocus, setHasFocus] = useState(false);
  const isHeld = hasAction && (hasFocus || (isReaderOn && !isFollowed));
  return { isReaderOn, isHeld, setHasFocus };
}

/** Shows the head of the queue for its time, and then takes it off. */
export function RivuzeToast({
  onDone,
  stay: givenStay,
  hasWaited = false,
  ...toast
}: RivuzeToastProps) {
  const { text, icon, toastType, touchableConfiguration, testID = toast.toastID } = toast;
  const [stay] = useState(() => givenStay ?? createToastStay(toast));
  const [isLeaving, setIsLeaving] = useState(stay.isCutShort);
  const [hasMoved] = useState(() => stay.hasBegun());
  const [isSaid] = useState(stay.isSaid);
  const { isReaderOn, isHeld, setHasFocus } = useIsHeld(touchableConfiguration !== undefined);
  const opacity = useAnimatedValue(hasMoved ? 1 : 0);
  const top = (use(SafeAreaInsetsContext)?.top ?? 0) + DISTANCE_FROM_TOP;

  const finish = useEffectEvent(() => {
    toastApi.pop();
    onDone?.();
  });

  useEffect(() => {
    const fade = easeTo(opacity, isLeaving ? 0 : 1);
    fade.start();
    return () => fade.stop();
  }, [isLeaving, opacity]);

  useEffect(() => {
    const left = stay.resume();
    if (isHeld && !isLeaving) return undefined;
    // By the clock, not at the fade's end: a fade that is cut off must not hold up the queue.
    const timer = isLeaving
      ? setTimeout(() => finish(), rivuzeDurations.fade)
      : setTimeout(() => setIsLeaving(true), left);
    return () => clearTimeout(timer);
  }, [isLeaving, isHeld, stay]);

  function leave() {
    stay.cutShort();
    setIsLeaving(true);
  }

  const view = { text, icon, testID, backgroundColor: BACKGROUNDS[toastType] };
  const isPressable = touchableConfiguration !== undefined && !isLeaving;

  return (
    <Animated.View style={[styles.frame, !isPressable && styles.untouchable, { top, opacity }]}>
      {touchableConfiguration ? (
        <RivuzeInteractionToast
          {...view}
          touchableConfiguration={touchableConfiguration}
          onTouchablePressed={leave}
          onDismiss={isReaderOn ? leave : undefined}
          onFocusChange={setHasFocus}
          // Whoever has had to wait for it is at something else by now.
          takesFocus={isReaderOn && !isSaid && !hasWaited && !!touchableConfiguration.isUndo}
          disabled={isLeaving}
        />
      ) : (
        <RivuzeMessageToast {...view} />
      )}
      {!isSaid && <Announcement text={text} liveness="in turn" onSaid={stay.noteSaid} />}
      {!isSaid && touchableConfiguration && (
        <Announcement text={touchableConfiguration.touchableText} liveness="in turn" />
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  frame: {
    position: 'absolute',
    left: DISTANCE_FROM_EDGE,
    right: DISTANCE_FROM_EDGE,
    zIndex: 1,
    // A sheet's backdrop is as dark as a plain toast: this line parts the two.
    borderWidth: 1,
    borderColor: rivuzeColorsV2.coreWhite,
    borderRadius: cornerRadius + 1,
  },
  untouchable: { pointerEvents: 'none' },
});
