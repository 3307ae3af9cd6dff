import type { BoxProps } from '../layout/Box';
import { colors } from './colors';
import type { IconLook, InkVariant, TextLook } from './inkThemes';
import type { ComponentTheme } from './resolveTheme';

const filled = (backgroundColor: string) => ({ style: { backgroundColor } });
const labelled = (variant: InkVariant) => ({ _text: { variant }, _icon: { variant } });
const titled = (variant: InkVariant) => ({
  _title: { variant },
  _subTitle: { variant },
  _icon: { variant },
});

export const mireoButtonTheme: ComponentTheme<BoxProps & { _text?: TextLook; _icon?: IconLook }> = {
  default: {
    horizontal: true,
    space: 2,
    _text: { textAlign: 'left' },
    style: {
      alignItems: 'center',
      justifyContent: 'center',
      minWidth: 124,
      maxWidth: '100%',
      borderRadius: 200,
    },
    __isDisabled: { _text: { isDisabled: true } },
  },
  variants: {
    primary: {
      ...filled(colors.dark.background.primary),
      ...labelled('inverted'),
      __dark: filled(colors.dark.button.background.primary),
    },
    secondary: {
      ...filled(colors.light.button.background.secondary),
      ...labelled('primary'),
      __dark: filled(colors.dark.button.background.secondary),
    },
    tertiary: labelled('primary'),
  },
  sizes: {
    sm: { paddingX: 8, paddingY: 2, _text: { size: 'title_subtite' }, _icon: { size: 'sm' } },
    lg: { paddingX: 10, paddingY: 3, _text: { size: 'title_4_emphasized' }, _icon: { size: 'lg' } },
  },
};

interface SelectableButtonThemeProps extends BoxProps {
  _title?: TextLook;
  _subTitle?: TextLook;
  _icon?: IconLook;
  _titleContainer?: BoxProps;
}

export const mireoSelectableButtonTheme: ComponentTheme<SelectableButtonThemeProps> = {
  default: {
    paddingX: 7,
    paddingY: 3,
    style: {
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 12,
      backgroundColor: colors.dark.button.background.secondary,
    },
    _title: { textAlign: 'center', variant: 'inverted', size: 'title_4_emphasized' },
    _subTitle: { textAlign: 'center', numberOfLines: 2, variant: 'inverted', size: 'label_small' },
    _icon: { variant: 'inverted', size: 'sm' },
    _titleContainer: { space: 2, align: 'center' },
    __isFocused: {
      ...filled(colors.light.button.background.selected.primary),
      ...titled('primary'),
    },
    __dark: { ...titled('primary'), __isFocused: titled('inverted') },
  },
};

export const mireoButtonGroupTheme: ComponentTheme<BoxProps> = { default: { space: 3 } };
