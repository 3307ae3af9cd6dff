/*
 * Gives the kit's icon names their Lucide drawings, wrapped with one ink color from the light
 * palette. The type of the names and the list of them both come from the map, so a new entry
 * reaches both.
 */
import Bike from 'lucide-react-native/icons/bike';
import Check from 'lucide-react-native/icons/check';
import Cloudy from 'lucide-react-native/icons/cloudy';
import Zap from 'lucide-react-native/icons/zap';

import { wrapSvgWithColor } from '#ui/icons';

import { colors } from '../theme/colors';

const INK = colors.light.icon.primary;

export const mireoIconMap = {
  Bike: wrapSvgWithColor(Bike, INK),
  Check: wrapSvgWithColor(Check, INK),
  Cloudy: wrapSvgWithColor(Cloudy, INK),
  Lightning: wrapSvgWithColor(Zap, INK),
};

export type MireoIconName = keyof typeof mireoIconMap;

/**
 * `Object.keys` returns plain strings. The filter drops none of them and is there to narrow their
 * type.
 */
export const allIconNames = Object.keys(mireoIconMap).filter(
  (name): name is MireoIconName => name in mireoIconMap,
);
