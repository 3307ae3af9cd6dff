import { fontsV2 } from '#ui/tokens';

const { regular, italic, bold } = fontsV2.orlen;
const medium = fontsV2.orlenDisplay.bold;

/** The fonts. A weight that isn't part of the application uses the nearest one that is. */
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
