import { StyleSheet, View } from 'react-native';

import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

interface ClaimDisplaySectionProps {
  label: string;
  claim: string;
}

/** Shows the claim that will be replaced. */
export function ClaimDisplaySection({ label, claim }: ClaimDisplaySectionProps) {
  return (
    <View style={styles.current}>
      <RivuzeText style={styles.label}>{label}</RivuzeText>
      <RivuzeText style={rivuzeFontsV2.medium}>{claim}</RivuzeText>
    </View>
  );
}

const styles = StyleSheet.create({
  current: { gap: rivuzeSpacing.small, marginBottom: rivuzeSpacing.medium },
  label: { ...rivuzeFontsV2.capsSmall, color: rivuzeColorsV2.core800 },
});
