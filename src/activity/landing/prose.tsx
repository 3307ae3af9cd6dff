import { StyleSheet } from 'react-native';

import { activityLocalization, type ActivityStringKey } from '#activity/strings';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2 } from '#ui/tokens';

interface ProseProps {
  text: ActivityStringKey;
  isCentred?: boolean;
}

export function Heading({ text, isCentred }: ProseProps) {
  return (
    <RivuzeText role="heading" aria-level={2} style={[styles.heading, isCentred && styles.centred]}>
      {activityLocalization.getString(text)}
    </RivuzeText>
  );
}

export function Paragraph({ text, isCentred }: ProseProps) {
  return (
    <RivuzeText style={[rivuzeFontsV2.paragraphBase, isCentred && styles.centred]}>
      {activityLocalization.getString(text)}
    </RivuzeText>
  );
}

const styles = StyleSheet.create({
  heading: { ...rivuzeFontsV2.capsLarge, color: rivuzeColorsV2.brandText },
  centred: { textAlign: 'center' },
});
