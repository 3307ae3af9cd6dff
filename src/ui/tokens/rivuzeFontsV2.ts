import { StyleSheet } from 'react-native';

import { capitals } from './capitals';
import { derivativeColors } from './derivativeColors';
import { fontsV2 } from './fontsV2';
import { selectNumberForMireoLite, selectStyleForMireoLite } from './mireoLite';
import { textStyle } from './textStyle';

const { orlen, orlenDisplay, orlenMono, pagelyn } = fontsV2;

/**
 * Creates a style for labels. The lite look doesn't write them in capitals, so they need no letter
 * spacing.
 */
function caps(fontSize: number, lineHeight: number, letterSpacing: number) {
  return {
    ...textStyle(orlen.bold, fontSize, lineHeight, selectNumberForMireoLite(0, letterSpacing)),
    ...capitals,
  };
}

function buttonLabel(fontSize: number) {
  return textStyle(orlen.bold, fontSize, 20, selectNumberForMireoLite(0, 0.6));
}

const linkSmall = selectStyleForMireoLite(
  textStyle(orlen.regular, 13, 18),
  textStyle(orlen.bold, 12, 16, 1),
);
const linkBase = selectStyleForMireoLite(
  textStyle(orlen.regular, 15, 20),
  textStyle(orlen.bold, 13, 16, 1),
);
const linkColor = derivativeColors.lightBaseLink;

/** The text styles as plain objects, to spread into a style. Only links have a color. */
export const preStyleSheetFontStylesV2 = {
  tiny: textStyle(orlen.regular, 11, 16),
  small: textStyle(orlen.regular, 13, 18),
  base: textStyle(orlen.regular, 15, 22),
  medium: textStyle(orlen.regular, 17, 24),
  large: textStyle(orlen.regular, 20, 26),
  extraLarge: textStyle(orlen.regular, 24, 32),

  paragraphSmall: textStyle(orlen.regular, 13, 20),
  paragraphBase: textStyle(orlen.regular, 15, 24),
  paragraphMedium: textStyle(orlen.regular, 17, 28),

  h1: textStyle(orlen.bold, 32, 40),
  h2: textStyle(orlen.bold, 28, 36),
  h3: textStyle(orlen.bold, 24, 32),
  h4: textStyle(orlen.bold, 18, 24),
  h5: textStyle(orlen.bold, 15, 20),
  h6: textStyle(orlen.bold, 13, 16),

  capsTiny: caps(11, 16, 0.8),
  capsSmall: caps(12, 16, 0.8),
  capsBase: caps(13, 16, 1),
  capsMedium: caps(14, 20, 1),
  capsLarge: caps(16, 24, 1),
  capsExtraLarge: caps(20, 26, 1),

  linkSmall: { ...linkSmall, color: linkColor },
  linkBase: { ...linkBase, color: linkColor },
  /**
   * The style of a link on a card that can be pressed as a whole. In the lite look, only the line
   * distinguishes it from a title.
   */
  cardLink: {
    ...selectStyleForMireoLite(
      { ...linkBase, textDecorationLine: 'underline' as const },
      caps(13, 16, 1),
    ),
    color: linkColor,
  },
  linkSmallInactive: { ...linkSmall, color: derivativeColors.secondaryText },
  buttonLinkSmall: { ...buttonLabel(13), color: linkColor },
  buttonLinkBase: { ...buttonLabel(15), color: linkColor },

  numberTiny: textStyle(orlenDisplay.bold, 13, 16),
  numberSmall: textStyle(orlenDisplay.bold, 15, 20),
  numberBase: textStyle(orlenDisplay.bold, 18, 24),
  numberMedium: textStyle(orlenDisplay.bold, 22, 28),
  numberLarge: textStyle(orlenDisplay.bold, 28, 32),
  numberExtraLarge: textStyle(orlenDisplay.regular, 34, 40),
  numberHuge: textStyle(orlenDisplay.regular, 40, 48),
  numberHero: textStyle(orlenDisplay.regular, 56, 64),
  numberLive: textStyle(orlenDisplay.regular, 56, 64),

  unitTiny: textStyle(orlen.regular, 11, 16),
  unitSmall: textStyle(orlen.regular, 11, 16),
  unitBase: textStyle(orlen.regular, 13, 18),
  unitMedium: textStyle(orlen.regular, 13, 18),
  unitLarge: textStyle(orlen.regular, 15, 22),
  unitExtraLarge: textStyle(orlen.regular, 17, 24),
  unitHuge: textStyle(orlen.regular, 17, 24),
  unitHero: textStyle(orlen.regular, 20, 26),

  graphMicro: textStyle(orlenMono.regular, 10, 12),
  graphMicroSpecial: textStyle(orlenMono.bold, 10, 12),
  graphTiny: textStyle(orlenMono.regular, 11, 12),
  graphSmall: textStyle(orlenMono.regular, 12, 16),
  graphSmallBold: textStyle(orlenMono.bold, 12, 16),

  serifBase: textStyle(pagelyn.regular, 17, 26),
  serifMedium: textStyle(pagelyn.regular, 20, 30),
  serifLarge: textStyle(pagelyn.regular, 24, 34),

  labelText: textStyle(orlen.regular, 13, 18),
  textLive: textStyle(orlen.regular, 17, 24),
  filterButtonSmall: buttonLabel(13),
};

export const rivuzeFontsV2 = StyleSheet.create(preStyleSheetFontStylesV2);

export type FontKeyV2 = keyof typeof rivuzeFontsV2;
