import { useState } from 'react';

import type { Ethnicity } from '#platform/health-data';
import { RivuzeWeightPicker } from '#ui/pickers';

import { vbcLocalization } from '../../strings';
import { PickerScreen } from './PickerScreen';
import { tellOfSavedWeight } from './saving';
import type { ScannableProfile } from './ScannableProfile';
import { useManualWeight } from './useManualWeight';
import { VbcEthnicityPicker } from './VbcEthnicityPicker';

interface WeightPickerPageProps {
  rivuzeProfile: ScannableProfile;
  onCloseTouch: () => void;
  /** Called when the weight is in the profile and in the scan history. */
  onDone: () => void;
}

function WeightPickerPage({ rivuzeProfile, onCloseTouch, onDone }: WeightPickerPageProps) {
  const { picker, save } = useManualWeight(rivuzeProfile);

  return (
    <PickerScreen
      title={vbcLocalization('vbc_weight_title')}
      subtitle={vbcLocalization('vbc_weight_description')}
      buttonTitle={vbcLocalization('vbc_weight_save')}
      back={onCloseTouch}
      save={save}
      onSaved={onDone}
    >
      <RivuzeWeightPicker {...picker} />
    </PickerScreen>
  );
}

interface ManualWeightFlowProps {
  rivuzeProfile: ScannableProfile;
  /** Called when the person has entered nothing. */
  onFlowCancel: () => void;
  onFlowComplete: (ethnicity: Ethnicity) => void;
}

/** Asks for a weight in place of a scan. It also asks for the ethnicity each time. */
export function ManualWeightFlow(props: ManualWeightFlowProps) {
  const { rivuzeProfile, onFlowCancel, onFlowComplete } = props;
  const [step, setStep] = useState<'Weight' | 'Ethnicity'>('Weight');

  if (step === 'Weight') {
    return (
      <WeightPickerPage
        rivuzeProfile={rivuzeProfile}
        onCloseTouch={onFlowCancel}
        onDone={() => setStep('Ethnicity')}
      />
    );
  }
  return (
    <VbcEthnicityPicker
      initialEthnicity={rivuzeProfile.ethnicity}
      onDone={(ethnicity) => {
        tellOfSavedWeight();
        onFlowComplete(ethnicity);
      }}
    />
  );
}
