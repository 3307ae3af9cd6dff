/*
 * Draws a toast without an action: an optional icon and the message, inside the shared bar.
 */
import { StyleSheet } from 'react-native';

import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { RivuzeToastIcon } from './RivuzeToastIcon';
import { ToastBar, type ToastViewProps } from './ToastBar';

export function RivuzeMessageToast(props: ToastViewProps) {
  return (
    <ToastBar {...props}>
      <RivuzeToastIcon testID="message-toast-icon" icon={props.icon} />
      <RivuzeText testID="message-toast-msg" style={styles.message}>
        {props.text}
      </RivuzeText>
    </ToastBar>
  );
}

/**
 * The message shrinks to wrap beside the icon. Its vertical padding keeps several lines off the
 * edges of the bar, which grows with them.
 */
const styles = StyleSheet.create({
  message: {
    ...rivuzeFontsV2.h6,
    flexShrink: 1,
    paddingVertical: rivuzeSpacing.small,
    color: rivuzeColorsV2.coreWhite,
    textAlign: 'center',
  },
});
