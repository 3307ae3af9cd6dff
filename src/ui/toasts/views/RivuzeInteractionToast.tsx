import { Pressable, StyleSheet } from 'react-native';

import { sendNotificationLogEvent } from '#platform/analytics';
import { formatAccessible } from '#ui/strings';
import { RivuzeText } from '#ui/text';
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
  onTouchablePressed: () => void;
  disabled: boolean;
}

export function RivuzeInteractionToast({
  touchableConfiguration: { touchableText, onPress, analyticsProps },
  onTouchablePressed,
  disabled,
  ...view
}: RivuzeInteractionToastProps) {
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
        role="button"
        aria-label={formatAccessible(touchableText)}
        testID="interaction-toast-link"
        disabled={disabled}
        onPress={press}
        style={({ pressed }) => [styles.link, pressed && styles.pressed]}
      >
        <RivuzeText style={styles.linkText}>{touchableText}</RivuzeText>
      </Pressable>
    </ToastBar>
  );
}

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
  pressed: { opacity: disabledOpacity },
  linkText: {
    ...rivuzeFontsV2.small,
    // A long label wraps, so that it can't crowd out the message.
    maxWidth: 2 * minTouchSize,
    color: rivuzeColorsV2.coreWhite,
    textAlign: 'right',
    textDecorationLine: 'underline',
  },
});
