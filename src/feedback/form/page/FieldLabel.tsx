/*
 * Shows the label of a form field in small capitals, with the text and test id that the caller
 * gives.
 */
import { StyleSheet } from 'react-native';

import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2 } from '#ui/tokens';

export function FieldLabel({ text, testID }: { text: string; testID: string }) {
  return (
    <RivuzeText testID={testID} style={styles.label}>
      {text}
    </RivuzeText>
  );
}

const styles = StyleSheet.create({
  label: { ...rivuzeFontsV2.capsSmall, color: rivuzeColorsV2.core700 },
});
