/*
 * Lays out a heading, a text and a button, and leaves the closing of the sheet to the caller.
 */
import { StyleSheet } from 'react-native';

import { RivuzeButtonTextStandard } from '#ui/buttons';
import { commonStrings } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

interface SheetMessageProps {
  title: string;
  /**
   * May be empty, as for the live mode's error in a store build. The text element is still drawn
   * then, and keeps its bottom margin.
   */
  text: string;
  /** The test id of the button. */
  testID: string;
  /**
   * Called when the button is pressed. Other ways of closing belong to the sheet around this
   * message.
   */
  onHideModal: () => void;
}

/** A message in a sheet, with only the button "OK". */
export function SheetMessage({ title, text, testID, onHideModal }: SheetMessageProps) {
  return (
    <>
      <RivuzeText role="heading" autoAccessibilityFocus style={styles.title}>
        {title}
      </RivuzeText>
      <RivuzeText style={styles.text}>{text}</RivuzeText>
      <RivuzeButtonTextStandard
        title={commonStrings.getString('ok')}
        testID={testID}
        onPress={onHideModal}
      />
    </>
  );
}

const styles = StyleSheet.create({
  title: {
    ...rivuzeFontsV2.large,
    marginBottom: rivuzeSpacing.base,
    color: rivuzeColorsV2.brandText,
  },
  text: { ...rivuzeFontsV2.base, marginBottom: rivuzeSpacing.large },
});
