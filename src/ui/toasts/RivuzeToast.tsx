import { use, useEffect, useEffectEvent, useState } from 'react';
import { Animated, StyleSheet, useAnimatedValue } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { usePersonChanges } from '#platform/authentication';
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

/**
 * The toast covers the title, and so neither the page's content, its main button nor the keyboard.
 */
const DISTANCE_FROM_TOP = rivuzeSpacing.tiny;
/**
 * The toast leaves room for the back or close button on either side, because that may be the only
 * way to leave.
 */
const DISTANCE_FROM_EDGE = rivuzeSpacing.outsideGutter + rivuzeSpacing.large;

interface RivuzeToastProps extends Toast {
  /** Called once, when the toast has disappeared and was removed from the queue. */
  onDone?: () => void;
  stay?: ToastStay;
  hasWaited?: boolean;
}

/**
 * Whether a toast with an action stays longer, for a screen reader. It then stays until it's used
 * or dismissed, or until its time is over and another toast waits, or another person has come.
 */
function useIsHeld(hasAction: boolean) {
  const isReaderOn = useScreenReader();
  const person = usePersonChanges();
  const [firstPerson] = useState(person);
  const isFollowed = useToastState().toast.length > 1;
  const [hasFocus, setHasFocus] = useState(false);
  const isWanted = hasFocus || (isReaderOn && !isFollowed);
  const isHeld = hasAction && isWanted && person === firstPerson;
  return { isReaderOn, isHeld, setHasFocus };
}

/** Shows the first toast of the queue for its time, and then removes it. */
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
    // This uses a timer, because a fade that is cut off must not block the queue.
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
          // A toast that had to wait doesn't get the focus, because the person is doing something
          // else by now.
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
    // The line separates a plain toast from a sheet's equally dark backdrop.
    borderWidth: 1,
    borderColor: rivuzeColorsV2.coreWhite,
    borderRadius: cornerRadius + 1,
  },
  untouchable: { pointerEvents: 'none' },
});
