import { StyleSheet, View } from 'react-native';

import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import type { ClaimPageConfig } from './claimConfigs';

interface ClaimDisplaySectionProps {
  claimConfig: ClaimPageConfig;
  currentClaimValue?: string;
}

/** The claim that is about to be replaced, or what a first one is good for. */
export function ClaimDisplaySection({ claimConfig, currentClaimValue }: ClaimDisplaySectionProps) {
  if (!currentClaimValue) return <RivuzeText>{claimConfig.currentClaimLabel}</RivuzeText>;

  return (
    <View style={styles.current}>
      <RivuzeText style={styles.label}>{claimConfig.currentClaimLabel}</RivuzeText>
      <RivuzeText style={rivuzeFontsV2.medium}>{currentClaimValue}</RivuzeText>
    </View>
  );
}

const styles = StyleSheet.create({
  current: { gap: rivuzeSpacing.small },
  label: { ...rivuzeFontsV2.capsSmall, color: rivuzeColorsV2.core800 },
});
