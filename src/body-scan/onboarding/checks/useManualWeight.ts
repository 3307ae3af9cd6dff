import { useState } from 'react';

import { defaultWeight } from '#ui/pickers';

import { saveManualWeight } from './saving';
import type { ScannableProfile } from './ScannableProfile';

/** Gives what the picker shows for a weight, and the function that saves it. */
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
