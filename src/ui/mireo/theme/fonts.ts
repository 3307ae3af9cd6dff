import { fontsV2 } from '#ui/tokens';

const { regular, italic, bold } = fontsV2.orlen;
const medium = fontsV2.orlenDisplay.bold;

/** A weight that the application doesn't ship takes the nearest face that it does. */
export const fonts = {
  orlen: {
    bold,
    boldItalic: italic,
    semiBold: bold,
    semiBoldItalic: italic,
    medium,
    mediumItalic: italic,
    regular,
    italic,
    light: regular,
    lightItalic: italic,
    thin: regular,
    thinItalic: italic,
  },
  orlenDisplay: { bold, regular, light: regular, medium },
};
