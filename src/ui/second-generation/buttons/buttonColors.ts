import { StyleSheet } from 'react-native';

import {
  disabledOpacity,
  rivuzeColorsV2 as colors,
  rivuzeShadowsV2,
  selectStyleForMireoLite,
  selectV2ColorFromKeyForMireoLite as selectColor,
} from '#ui/tokens';

const raised = selectStyleForMireoLite({}, rivuzeShadowsV2.shadow100);

const primary = {
  pressedBackground: selectColor('core800', 'brand700'),
  pressedCaption: selectColor('coreWhite', 'brand300'),
  ...StyleSheet.create({
    background: { ...raised, backgroundColor: colors.brand600 },
    disabledBackground: { backgroundColor: colors.core500 },
    content: {},
    pressedContent: {},
    caption: { color: colors.coreWhite },
    disabledCaption: {},
  }),
};

const secondary = {
  pressedBackground: selectColor('core400', 'coreWhite'),
  pressedCaption: selectColor('coreDark', 'brand600'),
  ...StyleSheet.create({
    background: { ...raised, backgroundColor: selectColor('core200', 'coreWhite') },
    disabledBackground: selectStyleForMireoLite(
      { backgroundColor: colors.core200 },
      { backgroundColor: colors.coreWhite, opacity: disabledOpacity },
    ),
    content: selectStyleForMireoLite({}, { borderWidth: 1, borderColor: colors.core400 }),
    // In the regular look, only the border changes when the button is pressed.
    pressedContent: { borderColor: colors.brand600 },
    caption: { color: colors.brand600 },
    disabledCaption: selectStyleForMireoLite({ color: colors.core500 }, {}),
  }),
};

export const buttonColors = { primary, secondary };
