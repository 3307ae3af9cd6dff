import { StyleSheet } from 'react-native';

import { RivuzeButtonTextStandard } from '#ui/buttons';
import { commonStrings } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

interface SheetMessageProps {
  title: string;
  text: string;
  /** Of its button. */
  testID: string;
  onHideModal: () => void;
}

/** What a sheet says when there is only "OK" to answer. */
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
