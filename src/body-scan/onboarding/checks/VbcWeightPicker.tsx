import { useState } from 'react';

import { defaultWeight, RivuzeWeightPicker } from '#ui/pickers';

import { vbcLocalization } from '../../strings';
import { PickerScreen } from './PickerScreen';
import { saveWeight } from './saving';

interface VbcWeightPickerProps {
  initialWeightInKg?: number;
  /** Called when the weight is saved in the profile. */
  onDone: (weightInKg: number) => void;
}

/** Asks for the weight that a scan needs. */
export function VbcWeightPicker({
  initialWeightInKg = defaultWeight,
  onDone,
}: VbcWeightPickerProps) {
  const [weight, setWeight] = useState(initialWeightInKg);

  return (
    <PickerScreen
      title={vbcLocalization('vbc_weight_title')}
      subtitle={vbcLocalization('vbc_weight_description')}
      buttonTitle={vbcLocalization('vbc_generic_continue')}
      save={() => saveWeight(weight)}
      onSaved={() => onDone(weight)}
    >
      <RivuzeWeightPicker
        testID="vbcWeightPicker"
        selectedWeight={weight}
        onWeightPicked={setWeight}
      />
    </PickerScreen>
  );
}
