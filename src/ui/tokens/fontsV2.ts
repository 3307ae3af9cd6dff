import { nameFace } from '#native/typefaces';

const sans = nameFace('IBMPlexSans_400Regular', 'IBMPlexSans-Regular');

/**
 * The fonts. Each weight is a separate one, so `fontWeight` and `fontStyle` have no effect. A new
 * font also needs a line in `react-native.config.js` and in the preview's `fonts.css`.
 */
export const fontsV2 = {
  orlen: {
    regular: sans,
    bold: nameFace('IBMPlexSans_600SemiBold', 'IBMPlexSans-SemiBold'),
    italic: nameFace('IBMPlexSans_400Regular_Italic', 'IBMPlexSans-Italic'),
  },
  orlenDisplay: {
    regular: sans,
    bold: nameFace('IBMPlexSans_500Medium', 'IBMPlexSans-Medium'),
  },
  orlenMono: {
    regular: nameFace('IBMPlexMono_400Regular', 'IBMPlexMono-Regular'),
    bold: nameFace('IBMPlexMono_600SemiBold', 'IBMPlexMono-SemiBold'),
  },
  orlenCondensed: {
    regular: nameFace('IBMPlexSansCondensed_400Regular', 'IBMPlexSansCond-Regular'),
  },
  pagelyn: {
    regular: nameFace('IBMPlexSerif_400Regular', 'IBMPlexSerif-Regular'),
    bold: nameFace('IBMPlexSerif_600SemiBold', 'IBMPlexSerif-SemiBold'),
    italic: nameFace('IBMPlexSerif_400Regular_Italic', 'IBMPlexSerif-Italic'),
  },
};
