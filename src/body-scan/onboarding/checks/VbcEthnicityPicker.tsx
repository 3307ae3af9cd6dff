import { useState } from 'react';

import type { Ethnicity } from '#platform/health-data';
import { defaultEthnicity, RivuzeEthnicityPicker } from '#ui/pickers';

import { vbcLocalization } from '../../strings';
import { PickerScreen } from './PickerScreen';
import { saveInProfile } from './saving';

interface VbcEthnicityPickerProps {
  /** The ethnicity in the profile. */
  initialEthnicity?: Ethnicity;
  /** Called when the ethnicity is in the profile. */
  onDone: (ethnicity: Ethnicity) => void;
}

export function VbcEthnicityPicker({ initialEthnicity, onDone }: VbcEthnicityPickerProps) {
  const [ethnicity, setEthnicity] = useState(initialEthnicity ?? defaultEthnicity);

  /** An unchanged value isn't sent. */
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
