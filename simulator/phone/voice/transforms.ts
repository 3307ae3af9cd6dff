/*
 * Offers one set of tone conversions under two module names: Android finds the first, any other
 * platform the second.
 */
import type { DataTransformsContract } from '#native';
import { toneDescriptors } from '#simulator/cloud';

import { simulateModule } from '../bridge/simulateModule';
import { platform } from '../modules/platform';

/**
 * Clamps a share to 0 to 100 and writes it as two hex digits: 20 becomes 33, and 2 becomes 05.
 */
const toHex = (share: number) =>
  Math.round(Math.max(0, Math.min(100, share)) * 2.55)
    .toString(16)
    .padStart(2, '0');

const transforms: DataTransformsContract = {
  // The color is warmer with more energy, and brighter with more positivity.
  convertPEToColor: async (positivity, energy) =>
    `#${toHex(energy)}${toHex(positivity)}${toHex(100 - energy)}`,
  getDescriptorOrder: async () => [...toneDescriptors],
};

const isAndroid = () => platform.current().name === 'android';

simulateModule('DataTransforms', transforms, { isPresent: isAndroid });
simulateModule('DataTransformsModule', transforms, { isPresent: () => !isAndroid() });
