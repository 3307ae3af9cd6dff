import { useState } from 'react';

import { defaultWeight } from '#ui/pickers';

import { saveManualWeight } from './saving';
import type { ScannableProfile } from './ScannableProfile';

/** A weight that is entered by hand: what the picker shows, and how it is saved. */
export function useManualWeight(profile: ScannableProfile) {
  const [weightInKg, setWeightInKg] = useState(profile.weightKilograms ?? defaultWeight);

  return {
    picker: {
      testID: 'vbcWeightPicker',
      selectedWeight: weightInKg,
      onWeightPicked: setWeightInKg,
    },
    save: () => saveManualWeight(profile, weightInKg),
  };
}
