/**
 * Each weight is a face of its own: `fontWeight` and `fontStyle` choose nothing. A new face also
 * needs its line in `react-native.config.js` and in the preview's `fonts.css`.
 */
export const fontsV2 = {
  orlen: {
    regular: 'IBMPlexSans_400Regular',
    bold: 'IBMPlexSans_600SemiBold',
    italic: 'IBMPlexSans_400Regular_Italic',
  },
  orlenDisplay: { regular: 'IBMPlexSans_400Regular', bold: 'IBMPlexSans_500Medium' },
  orlenMono: { regular: 'IBMPlexMono_400Regular', bold: 'IBMPlexMono_600SemiBold' },
  orlenCondensed: { regular: 'IBMPlexSansCondensed_400Regular' },
  pagelyn: {
    regular: 'IBMPlexSerif_400Regular',
    bold: 'IBMPlexSerif_600SemiBold',
    italic: 'IBMPlexSerif_400Regular_Italic',
  },
};
