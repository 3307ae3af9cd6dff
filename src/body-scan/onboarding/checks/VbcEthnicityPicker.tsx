import { useState } from 'react';

import type { Ethnicity } from '#platform/health-data';
import { defaultEthnicity, RivuzeEthnicityPicker } from '#ui/pickers';

import { vbcLocalization } from '../../strings';
import { PickerScreen } from './PickerScreen';
import { saveInProfile } from './saving';

interface VbcEthnicityPickerProps {
  initialEthnicity?: Ethnicity;
  /** It is saved in the profile. */
  onDone: (ethnicity: Ethnicity) => void;
}

export function VbcEthnicityPicker({
  initialEthnicity = defaultEthnicity,
  onDone,
}: VbcEthnicityPickerProps) {
  const [ethnicity, setEthnicity] = useState(initialEthnicity);

  return (
    <PickerScreen
      title={vbcLocalization('vbc_ethnicity_title')}
      subtitle={vbcLocalization('vbc_ethnicity_description')}
      buttonTitle={vbcLocalization('vbc_generic_continue')}
      save={() => saveInProfile({ type: 'ethnicity', value: ethnicity }, 'Ethnicity')}
      onSaved={() => onDone(ethnicity)}
    >
      <RivuzeEthnicityPicker
        testID="vbcEthnicityPicker"
        selectedEthnicity={ethnicity}
        onSelectedEthnicity={setEthnicity}
      />
    </PickerScreen>
  );
}
