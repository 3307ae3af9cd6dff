import { useState } from 'react';

import type { Ethnicity } from '#platform/health-data';
import { defaultEthnicity, RivuzeEthnicityPicker } from '#ui/pickers';

import { vbcLocalization } from '../../strings';
import { PickerScreen } from './PickerScreen';
import { saveInProfile } from './saving';

interface VbcEthnicityPickerProps {
  /** As the profile has it. */
  initialEthnicity?: Ethnicity;
  /** The profile has it. */
  onDone: (ethnicity: Ethnicity) => void;
}

export function VbcEthnicityPicker({ initialEthnicity, onDone }: VbcEthnicityPickerProps) {
  const [ethnicity, setEthnicity] = useState(initialEthnicity ?? defaultEthnicity);

  /** What hasn't changed needs no service. */
  const save = async () =>
    ethnicity === initialEthnicity ||
    saveInProfile({ type: 'ethnicity', value: ethnicity }, 'Ethnicity');

  return (
    <PickerScreen
      title={vbcLocalization('vbc_ethnicity_title')}
      subtitle={vbcLocalization('vbc_ethnicity_description')}
      buttonTitle={vbcLocalization('vbc_generic_continue')}
      save={save}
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
