/*
 * Shows a bottom sheet with a title, a message, a main button and a link below it. It keeps no
 * state: the caller decides when it's visible and handles every press.
 */
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';

import { RivuzeButtonStacked } from '#ui/second-generation';
import { RivuzeBottomSheet } from '#ui/sheets';
import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

interface NordixFeedbackModalProps {
  visible: boolean;
  /**
   * Called when the sheet itself is closed. The button and the link don't call it, so their
   * handlers must hide the sheet if it should go away.
   */
  dismissModal: () => void;
  title: string;
  message: string;
  /**
   * Applied after the default message style, so it wins where both set the same property.
   */
  messageStyle?: StyleProp<TextStyle>;
  actionText: string;
  actionOnPress: () => void;
  linkText: string;
  linkOnPress: () => void;
  /**
   * The base for the ids of the parts: "sent" gives "sent-title", "sent-message",
   * "sent-buttons-stacked", "sent-button" and "sent-link".
   */
  testID: string;
}

export function NordixFeedbackModal({ title, testID, ...props }: NordixFeedbackModalProps) {
  return (
    <RivuzeBottomSheet
      visible={props.visible}
      onCloseTouch={props.dismissModal}
      accessibilityLabel={title}
      testID={testID}
    >
      <View style={styles.content}>
        <RivuzeText role="heading" testID={`${testID}-title`} style={styles.title}>
          {title}
        </RivuzeText>
        <RivuzeText testID={`${testID}-message`} style={[styles.message, props.messageStyle]}>
          {props.message}
        </RivuzeText>
        <RivuzeButtonStacked
          testID={`${testID}-buttons-stacked`}
          containerStyle={styles.buttons}
          buttonProps={{
            size: 'large',
            style: 'primary',
            title: props.actionText,
            onPress: props.actionOnPress,
            testID: `${testID}-button`,
          }}
          linkProps={{
            size: 'small',
            type: 'secondary',
            text: props.linkText,
            onPress: props.linkOnPress,
            testID: `${testID}-link`,
          }}
        />
      </View>
    </RivuzeBottomSheet>
  );
}

/**
 * In `title`, the font family comes after the spread font, as it would otherwise be overwritten.
 */
const styles = StyleSheet.create({
  content: { gap: rivuzeSpacing.small, marginHorizontal: rivuzeSpacing.small },
  title: { ...rivuzeFontsV2.large, fontFamily: fontsV2.orlen.bold, color: rivuzeColorsV2.coreDark },
  message: rivuzeFontsV2.base,
  buttons: { marginTop: rivuzeSpacing.base },
});
