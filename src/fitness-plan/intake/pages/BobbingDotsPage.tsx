import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';

import { LightStatusBar } from '#ui/pages';
import { RivuzeText } from '#ui/text';
import {
  rivuzeColorsV2 as colors,
  rivuzeFontsV2 as fonts,
  rivuzeSpacing as spacing,
} from '#ui/tokens';

import { ThreeBobbingDots } from './ThreeBobbingDots';

interface BobbingDotsPageProps {
  title: string;
  titleStyle?: StyleProp<TextStyle>;
  /** How far the dots rise. */
  rise: number;
  children?: ReactNode;
}

/** A dark page that shows while people have to wait. */
export function BobbingDotsPage(props: BobbingDotsPageProps) {
  const { title, titleStyle, rise, children } = props;
  return (
    <View style={styles.page}>
      <LightStatusBar />
      <ThreeBobbingDots
        animate
        dotColor={colors.brand400}
        dotRadius={6}
        verticalDistance={rise}
        horizontalDistanceBetweenDots={18}
        minimumOpacity={0.7}
      />
      <RivuzeText role="heading" autoAccessibilityFocus style={[styles.title, titleStyle]}>
        {title}
      </RivuzeText>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.xl,
    paddingHorizontal: spacing.outsideGutter,
    backgroundColor: colors.coreDark,
  },
  title: { ...fonts.h3, color: colors.coreWhite, textAlign: 'center' },
});
