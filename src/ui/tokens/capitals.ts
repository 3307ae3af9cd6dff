import { StyleSheet } from 'react-native';

import { selectStyleForMireoLite } from './mireoLite';

/** For a label in another text style than the `caps…` ones. The lite look has no capitals. */
export const { capitals } = StyleSheet.create({
  capitals: selectStyleForMireoLite({}, { textTransform: 'uppercase' }),
});
