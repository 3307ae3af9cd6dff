import type { TextStyle } from 'react-native';

import type { BoxProps } from '../layout/Box';
import { colors } from './colors';
import { fonts } from './fonts';
import type { ComponentTheme } from './resolveTheme';

export type InkVariant = keyof typeof colors.light.text;

export const allInkVariants: readonly InkVariant[] = [
  'primary',
  'secondary',
  'tertiary',
  'inverted',
  'brand',
  'success',
  'warning',
  'error',
];

/** Creates the variants that text and icons share. "brand" is the same color in both modes. */
function inkVariants<Props>(paint: (color: string) => Props) {
  const dark = { ...colors.light.text, ...colors.dark.text };
  return Object.fromEntries(
    allInkVariants.map((variant) => [
      variant,
      { ...paint(colors.light.text[variant]), __dark: paint(dark[variant]) },
    ]),
  );
}

const type = (fontFamily: string, fontSize: number, lineHeight: number) => ({
  style: { fontFamily, fontSize, lineHeight },
});

const textSizes = {
  display_headline: type(fonts.orlenDisplay.medium, 28, 36),
  title_1: type(fonts.orlenDisplay.regular, 24, 32),
  title_2: type(fonts.orlen.regular, 20, 26),
  title_4: type(fonts.orlen.regular, 17, 24),
  title_4_emphasized: type(fonts.orlen.semiBold, 17, 24),
  title_subtite: type(fonts.orlen.regular, 15, 22),
  label_small: type(fonts.orlen.regular, 13, 18),
  label_tiny: type(fonts.orlen.regular, 11, 16),
};

export type TextSize = keyof typeof textSizes;

export const allTextSizes = Object.keys(textSizes).filter(
  (size): size is TextSize => size in textSizes,
);

export interface TextLook {
  variant?: InkVariant;
  size?: TextSize;
  textAlign?: TextStyle['textAlign'];
  numberOfLines?: number;
  isDisabled?: boolean;
}

export const mireoTextTheme: ComponentTheme<{ style?: TextStyle }> = {
  default: { style: textSizes.title_subtite.style, __isDisabled: { style: { opacity: 0.44 } } },
  variants: inkVariants((color) => ({ style: { color } })),
  sizes: textSizes,
};

export interface IconLook {
  variant?: InkVariant;
  size?: 'sm' | 'lg';
}

interface IconThemeProps extends BoxProps {
  _svg?: { color?: string; width?: number; height?: number };
}

export const mireoIconTheme: ComponentTheme<IconThemeProps> = {
  default: { align: 'center' },
  variants: inkVariants((color) => ({ _svg: { color } })),
  sizes: { sm: { _svg: { width: 16, height: 16 } }, lg: { _svg: { width: 24, height: 24 } } },
};
