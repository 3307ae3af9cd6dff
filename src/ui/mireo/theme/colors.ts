/** The basic colors, only for use in `colors`. Components choose colors by their purpose. */
export const baseColors = {
  white: '#FFFFFF',
  grey100: '#EFF0F0',
  grey300: '#C9CDD2',
  grey400: '#A3A9B0',
  grey600: '#69727C',
  grey700: '#4C5561',
  grey800: '#38424E',
  black: '#0D0F11',
  mint100: '#D2F7E7',
  teal600: '#008673',
  green300: '#7BDCA0',
  green700: '#1B7A43',
  amber300: '#FFC266',
  amber700: '#9A5B00',
  red300: '#FF9A9A',
  red700: '#B01926',
};

export const colors = {
  light: {
    text: {
      primary: baseColors.black,
      secondary: baseColors.grey700,
      tertiary: baseColors.grey600,
      inverted: baseColors.white,
      brand: baseColors.teal600,
      success: baseColors.green700,
      warning: baseColors.amber700,
      error: baseColors.red700,
    },
    background: { primary: baseColors.white },
    button: {
      background: { secondary: baseColors.grey100, selected: { primary: baseColors.mint100 } },
    },
    icon: { primary: baseColors.black },
  },
  dark: {
    text: {
      primary: baseColors.white,
      secondary: baseColors.grey300,
      tertiary: baseColors.grey400,
      inverted: baseColors.black,
      success: baseColors.green300,
      warning: baseColors.amber300,
      error: baseColors.red300,
    },
    background: { primary: baseColors.black },
    button: { background: { primary: baseColors.white, secondary: baseColors.grey800 } },
    icon: { primary: baseColors.white },
  },
};
