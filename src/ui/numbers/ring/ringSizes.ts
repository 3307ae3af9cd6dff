/*
 * Derives a ring's strip width and shadow from its form and diameter.
 */
import type { ViewStyle } from 'react-native';

import { rivuzeShadowsV2, selectStyleForMireoLite } from '#ui/tokens';

/** The strip's width in relation to the diameter. */
const STRIP_SHARES = {
  'counter-ring': 0.07,
  'no-counter-ring': 0.07,
  'domain-counter-ring': 0.06,
  'home-counter-ring': 0.07,
};

export type RingForm = keyof typeof STRIP_SHARES;

export interface RingSize {
  stripWidth: number;
  shadowStyle: ViewStyle | undefined;
  noStrip: boolean;
}

const THINNEST_STRIP = 4;
const LARGEST_SMALL_RING = 96;

/**
 * For a `counter-ring`, a diameter of 200 gives a strip of 14, while 40 gives 2.8, which rounds to
 * 3 and is raised to 4. A diameter of exactly 96 still gets `shadow100`.
 */
export function mapSizeConfig(form: RingForm, diameter: number): RingSize {
  const shadow = diameter > LARGEST_SMALL_RING ? 'shadow200' : 'shadow100';
  return {
    stripWidth: Math.max(THINNEST_STRIP, Math.round(diameter * STRIP_SHARES[form])),
    shadowStyle: selectStyleForMireoLite(undefined, rivuzeShadowsV2[shadow]),
    noStrip: form === 'no-counter-ring',
  };
}
