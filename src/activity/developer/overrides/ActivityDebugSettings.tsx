/*
 * Draws a small link that opens a bottom sheet with two sections, one to override biometric data
 * and one for the weekly goal. Whether the sheet is open is local state, while the overrides
 * belong to the hooks that the sections call.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { isDebugBuild } from '#platform/utilities';
import { RivuzeLinkButton } from '#ui/second-generation';
import { RivuzeBottomSheet } from '#ui/sheets';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { DebugActivityGoalsControlSection } from './DebugActivityGoalsControlSection';
import { DebugBiometricCapabilitiesControlSection } from './DebugBiometricCapabilitiesControlSection';

/**
 * Serves as the link's text, the sheet's accessibility label and its visible heading.
 */
const TITLE = 'Debug settings';

/** A link for the foot of a page, and the sheet with the overrides. Only debug builds have them. */
export function ActivityDebugSettings() {
  const [isOpen, setIsOpen] = useState(false);
  // This test has to stay below `useState`, since React needs the same hooks in the same order on
  // each render.
  if (!isDebugBuild()) return null;

  return (
    <View style={styles.foot}>
      <RivuzeLinkButton
        type="secondary"
        size="small"
        text={TITLE}
        onPress={() => setIsOpen(true)}
      />
      <RivuzeBottomSheet
        visible={isOpen}
        accessibilityLabel={TITLE}
        onCloseTouch={() => setIsOpen(false)}
      >
        <RivuzeText accessibilityRole="header" style={styles.title}>
          {TITLE}
        </RivuzeText>
        <DebugBiometricCapabilitiesControlSection />
        <DebugActivityGoalsControlSection />
      </RivuzeBottomSheet>
    </View>
  );
}

const styles = StyleSheet.create({
  foot: { alignItems: 'center', padding: rivuzeSpacing.base },
  title: { ...rivuzeFontsV2.h4, color: rivuzeColorsV2.brandText, marginBottom: rivuzeSpacing.base },
});
