// The tokens of the first generation, for components that still use them. Their values come from
// the current ones, so that the lite look affects those components too.

import { StyleSheet } from 'react-native';

import { fontsV2 } from './fontsV2';
import { selectForMireoLite } from './mireoLite';
import { rivuzeColorsV2 as colors } from './rivuzeColorsV2';
import { preStyleSheetFontStylesV2 as styles } from './rivuzeFontsV2';
import { shadowStyle } from './shadowStyle';
import { textStyle } from './textStyle';

export const rivuzeColors = {
  coreWhite: colors.coreWhite,
  coreDark: colors.coreDark,
  brand000: colors.brand000,
  brand300: colors.brand300,
  brand400: colors.brand400,
  brand500: colors.brand500,
  brand600: colors.brand600,
  brand700: colors.brand700,
  core000: colors.core000,
  core100: colors.core100,
  core200: colors.core200,
  core300: colors.core300,
  core400: colors.core400,
  core700: colors.core700,
  core800: colors.core800,
  primaryBackground: colors.primaryBackground,
  secondaryBackground: colors.secondaryBackground,
  headerBackground: colors.headerBackground,
  defaultLink: colors.lightBaseLink,
  disabledLink: colors.lightInactiveLink,
  selectedLink: colors.lightSelectedLink,
};

export type ColorKeyV1 = keyof typeof rivuzeColors;

export function selectV1ColorFromKeyForMireoLite(
  whenLite: ColorKeyV1,
  otherwise: ColorKeyV1,
  palette?: typeof rivuzeColors | null,
): string {
  return (palette ?? rivuzeColors)[selectForMireoLite(whenLite, otherwise)];
}

export const fonts = {
  orlen: { regular: fontsV2.orlen.regular, bold: fontsV2.orlen.bold },
  orlenDisplay: { regular: fontsV2.orlenDisplay.regular },
  orlenMono: { regular: fontsV2.orlenMono.regular },
};

export const preStyleSheetFontStyles = {
  tiny: styles.tiny,
  small: styles.small,
  base: styles.base,
  medium: styles.medium,
  large: styles.large,
  extraLarge: styles.extraLarge,
  h3: textStyle(fonts.orlen.bold, 19, 24),
  hero: styles.numberHero,
  baseLink: styles.buttonLinkBase,
  graphLabel: styles.graphTiny,
};

export const rivuzeFonts = StyleSheet.create(preStyleSheetFontStyles);

export const rivuzeShadows = {
  shadow0: { ...shadowStyle('#000000', { opacity: 0.8, radius: 1, drop: 1 }), elevation: 1 },
};

export const materialStyleSheet = {
  button: StyleSheet.create({
    buttonLight: { backgroundColor: colors.coreWhite, borderColor: colors.core100 },
  }),
};
