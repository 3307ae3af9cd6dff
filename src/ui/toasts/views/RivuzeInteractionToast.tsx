/*
 * Draws a toast with an action link and, if it can be dismissed, a cross. It keeps no state: its
 * parent decides when the buttons are disabled and whether the link takes the focus, and hears of
 * presses and focus changes through callbacks. A press is logged, then reported to the parent, and
 * then runs the action. What the bar itself needs is passed on to `ToastBar`.
 */
import { useRef } from 'react';
import { Pressable, StyleSheet, type ViewInstance } from 'react-native';

import { sendNotificationLogEvent } from '#platform/analytics';
import { IcoCancel } from '#ui/icons';
import { commonStrings, formatAccessible } from '#ui/strings';
import { AccessibilityFocus, RivuzeText } from '#ui/text';
import {
  disabledOpacity,
  minTouchSize,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeSpacing,
} from '#ui/tokens';

import type { TouchableConfiguration } from '../queue/Toast';
import { RivuzeToastIcon } from './RivuzeToastIcon';
import { ToastBar, type ToastViewProps } from './ToastBar';

interface RivuzeInteractionToastProps extends ToastViewProps {
  touchableConfiguration: TouchableConfiguration;
  /**
   * Called before the action's own `onPress`.
   */
  onTouchablePressed: () => void;
  /** Called when the toast is dismissed. Use it for one that stays. */
  onDismiss?: () => void;
  /**
   * Reports the focus of both the link and the cross. Moving from one to the other gives `false`
   * and then `true`.
   */
  onFocusChange: (hasFocus: boolean) => void;
  /**
   * Whether to mount `AccessibilityFocus` for the link, with the toast's text as its words.
   */
  takesFocus: boolean;
  /**
   * Applies to the link and the cross alike.
   */
  disabled: boolean;
}

export function RivuzeInteractionToast({
  touchableConfiguration: { touchableText, onPress, analyticsProps },
  onTouchablePressed,
  onDismiss,
  onFocusChange,
  takesFocus,
  disabled,
  ...view
}: RivuzeInteractionToastProps) {
  const link = useRef<ViewInstance>(null);
  const button = {
    role: 'button' as const,
    disabled,
    onFocus: () => onFocusChange(true),
    onBlur: () => onFocusChange(false),
  };

  // The parent hears of the press first, so it can begin to take the toast away before the action
  // changes the screen, for example by opening a sheet with an outlet.
  function press() {
    sendNotificationLogEvent({
      ...analyticsProps,
      notificationType: 'TOAST',
      notificationAction: 'PRESSED',
    });
    onTouchablePressed();
    onPress();
  }

  return (
    <ToastBar {...view}>
      <RivuzeToastIcon testID="interaction-toast-icon" icon={view.icon} />
      <RivuzeText testID="interaction-toast-msg" style={styles.message}>
        {view.text}
      </RivuzeText>
      <Pressable
        {...button}
        ref={link}
        aria-label={formatAccessible(touchableText)}
        testID="interaction-toast-link"
        onPress={press}
        style={({ pressed }) => [styles.link, pressed && styles.pressed]}
      >
        <RivuzeText style={styles.linkText}>{touchableText}</RivuzeText>
      </Pressable>
      {takesFocus && <AccessibilityFocus view={link} words={view.text} />}
      {onDismiss && (
        <Pressable
          {...button}
          aria-label={commonStrings.getString('dismiss')}
          onPress={onDismiss}
          style={({ pressed }) => [styles.cross, pressed && styles.pressed]}
        >
          <IcoCancel
            width={rivuzeSpacing.base}
            height={rivuzeSpacing.base}
            color={rivuzeColorsV2.coreWhite}
          />
        </Pressable>
      )}
    </ToastBar>
  );
}

/**
 * The link grows and stretches, so the free space beside the message can be pressed too. The
 * cross's negative margin cancels the bar's padding of the same size, so its touch area reaches
 * the bar's edge.
 */
const styles = StyleSheet.create({
  message: {
    ...rivuzeFontsV2.h5,
    flexShrink: 1,
    marginVertical: rivuzeSpacing.small,
    color: rivuzeColorsV2.coreWhite,
  },
  link: {
    flexGrow: 1,
    alignSelf: 'stretch',
    alignItems: 'flex-end',
    justifyContent: 'center',
    minWidth: minTouchSize,
    paddingLeft: rivuzeSpacing.base,
  },
  cross: {
    alignItems: 'center',
    justifyContent: 'center',
    width: minTouchSize,
    height: minTouchSize,
    marginRight: -rivuzeSpacing.base,
  },
  pressed: { opacity: disabledOpacity },
  linkText: {
    ...rivuzeFontsV2.small,
    // A long label wraps, so that it leaves enough room for the message.
    maxWidth: 2 * minTouchSize,
    color: rivuzeColorsV2.coreWhite,
    textAlign: 'right',
    textDecorationLine: 'underline',
  },
});
