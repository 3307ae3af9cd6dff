import type { ViewStyle } from 'react-native';

import { isAndroid } from '#native';

import { selectForMireoLite } from './mireoLite';
import { shadowStyle } from './shadowStyle';

type Shadows = Record<'shadow000' | 'shadow100' | 'shadow200', ViewStyle>;

/**
 * The regular shadows. Without an elevation, Android draws none of them, so `RivuzeShadow` draws
 * its own there.
 */
const regular: Shadows = {
  shadow000: shadowStyle('#002F36', { opacity: 0.04, radius: 8, drop: -4 }),
  shadow100: shadowStyle('#002F36', { opacity: 0.18, radius: 1, drop: 1 }),
  shadow200: shadowStyle('#002F36', { opacity: 0.12, radius: 4, drop: 4 }),
};

const liteOnIOS: Shadows = {
  shadow000: regular.shadow000,
  shadow100: shadowStyle('#101828', { opacity: 0.2, radius: 1, drop: 2 }),
  shadow200: shadowStyle('#101828', { opacity: 0.12, radius: 6, drop: 3 }),
};

const liteOnAndroid: Shadows = {
  shadow000: { elevation: 2 },
  shadow100: { elevation: 2 },
  shadow200: { elevation: 4 },
};

export const rivuzeShadowsV2 = selectForMireoLite(isAndroid() ? liteOnAndroid : liteOnIOS, regular);
