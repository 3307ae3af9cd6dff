import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { RivuzeBottomSheet } from '#ui/sheets';
import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { FeatureGateChoice } from './FeatureGateChoice';
import { NotificationButtons } from './NotificationButtons';

const DEBUG_PAGES = {
  PFPFeatureGateDebug: FeatureGateChoice,
  PFPNotificationsDebug: NotificationButtons,
};

/** Combines some of the developer pages. */
const PFPTestingPageDirectory = () => (
  <View style={styles.directory}>
    <RivuzeText role="heading" style={styles.title}>
      PFPTestingPageDirectory
    </RivuzeText>
    {Object.entries(DEBUG_PAGES).map(([name, Content]) => (
      <View key={name}>
        <RivuzeText style={styles.title}>{name}</RivuzeText>
        <Content />
      </View>
    ))}
  </View>
);

/** A button at the top right, above the content around it. */
export function PFPTestingPageButton() {
  const [isOpen, setIsOpen] = useState(false);

  return (
    <>
      <Pressable
        role="button"
        aria-label="Developer pages of the fitness plan"
        hitSlop={10}
        onPress={() => setIsOpen(true)}
        style={styles.button}
      >
        <RivuzeText style={styles.mark}>!</RivuzeText>
      </Pressable>
      <RivuzeBottomSheet visible={isOpen} onCloseTouch={() => setIsOpen(false)}>
        <PFPTestingPageDirectory />
      </RivuzeBottomSheet>
    </>
  );
}

const styles = StyleSheet.create({
  directory: { gap: rivuzeSpacing.base, padding: rivuzeSpacing.outsideGutter },
  title: { ...rivuzeFontsV2.h4 },
  button: {
    position: 'absolute',
    top: 4,
    right: 16,
    zIndex: 1,
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 12,
    borderColor: rivuzeColorsV2.baseText,
  },
  mark: { ...rivuzeFontsV2.small, fontFamily: fontsV2.orlen.bold },
});
