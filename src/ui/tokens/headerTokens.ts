import { StyleSheet } from 'react-native';

import { fontsV2 } from './fontsV2';
import { selectStyleForMireoLite } from './mireoLite';
import { rivuzeColorsV2 } from './rivuzeColorsV2';
import { preStyleSheetFontStylesV2 } from './rivuzeFontsV2';
import { textStyle } from './textStyle';

const { base, h3, h4 } = preStyleSheetFontStylesV2;

export const rivuzeHeaderBackgroundStyle = StyleSheet.create({
  container: {
    backgroundColor: rivuzeColorsV2.brand000,
    ...selectStyleForMireoLite(undefined, {
      borderBottomWidth: 1,
      borderBottomColor: rivuzeColorsV2.core400,
    }),
  },
});

export const rivuzeHeaderFontParent = { ...h3, color: rivuzeColorsV2.brand700 };

export const rivuzeHeaderFontChild = {
  color: rivuzeColorsV2.brandText,
  ...selectStyleForMireoLite(h4, textStyle(fontsV2.orlen.regular, 19, 24, 1)),
};

export const rivuzeHeaderFontSubHeader = base;

export const rivuzeHeaderButtonColor = rivuzeColorsV2.brand600;
