import { useState } from 'react';
import { v4 as uuid } from 'uuid';

import { defaultWeight } from '#ui/pickers';

import { saveManualWeight } from './saving';
import type { ScannableProfile } from './ScannableProfile';

/** A weight that is entered by hand: what the picker shows, and how it is saved. */
export function useManualWeight(profile: ScannableProfile) {
  const [{ weightInKg, entryId }, setEntry] = useState(() => ({
    weightInKg: profile.weightKilograms ?? defaultWeight,
    entryId: uuid(),
  }));

  return {
    picker: {
      testID: 'vbcWeightPicker',
      selectedWeight: weightInKg,
      onWeightPicked: (picked: number) => setEntry({ weightInKg: picked, entryId: uuid() }),
    },
    save: () => saveManualWeight({ entryId, profile, weightInKg }),
  };
}
