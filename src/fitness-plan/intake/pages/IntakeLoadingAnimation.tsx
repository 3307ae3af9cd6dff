import { StyleSheet, View } from 'react-native';

import { RivuzeText } from '#ui/text';
import {
  rivuzeColorsV2 as colors,
  rivuzeFontsV2 as fonts,
  rivuzeSpacing as spacing,
} from '#ui/tokens';

import { LightStatusBar } from './LightStatusBar';
import { ThreeBobbingDots } from './ThreeBobbingDots';

/** Fills the screen while the intake works. */
export const IntakeLoadingAnimation = ({ text }: { text: string }) => (
  <View accessible role="progressbar" accessibilityLabel={text} style={styles.page}>
    <LightStatusBar />
    <ThreeBobbingDots
      animate
      dotColor={colors.brand400}
      dotRadius={6}
      verticalDistance={12}
      horizontalDistanceBetweenDots={18}
      minimumOpacity={0.7}
    />
    <RivuzeText style={styles.text}>{text}</RivuzeText>
  </View>
);

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.xl,
    paddingHorizontal: spacing.outsideGutter,
    backgroundColor: colors.coreDark,
  },
  text: { ...fonts.h3, color: colors.coreWhite, textAlign: 'center' },
});
