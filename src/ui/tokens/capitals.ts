import { StyleSheet } from 'react-native';

import { selectStyleForMireoLite } from './mireoLite';

/**
 * The style for labels in capitals, if they don't use a `caps…` text style. The lite look has no
 * capitals.
 */
export const { capitals } = StyleSheet.create({
  capitals: selectStyleForMireoLite({}, { textTransform: 'uppercase' }),
});
