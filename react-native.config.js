/**
 * Lists font files by family and turns them into the asset paths of the React Native
 * configuration.
 */
const FACES = {
  'ibm-plex-sans': [
    'IBMPlexSans_400Regular',
    'IBMPlexSans_400Regular_Italic',
    'IBMPlexSans_500Medium',
    'IBMPlexSans_600SemiBold',
  ],
  'ibm-plex-sans-condensed': ['IBMPlexSansCondensed_400Regular'],
  'ibm-plex-mono': ['IBMPlexMono_400Regular', 'IBMPlexMono_600SemiBold'],
  'ibm-plex-serif': [
    'IBMPlexSerif_400Regular',
    'IBMPlexSerif_400Regular_Italic',
    'IBMPlexSerif_600SemiBold',
  ],
};

module.exports = {
  // The faces that the tokens name, for the native shells to link.
  assets: Object.entries(FACES).flatMap(([family, faces]) =>
    faces.map((face) => {
      // Cuts at the first underscore only: 'IBMPlexSans_400Regular_Italic' lies in the folder
      // '400Regular_Italic'.
      const weight = face.slice(face.indexOf('_') + 1);
      return `./node_modules/@expo-google-fonts/${family}/${weight}/${face}.ttf`;
    }),
  ),
};
