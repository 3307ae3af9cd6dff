import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { PFP_PHASES } from '#fitness-plan';
import {
  deleteStoredFgsOverride,
  fgsClient,
  getStoredFgsOverrides,
  PFP_FEATURE,
  PfpLog,
  setStoredFgsOverride,
} from '#fitness-plan/base';
import { describeError } from '#platform/utilities';
import { RivuzeRadioPicker } from '#ui/buttons';
import { RivuzeText } from '#ui/text';

const GATE = { name: "The gate's own", value: '' };
const OPTIONS = [GATE, ...PFP_PHASES.map((phase) => ({ name: phase, value: phase }))];

/** Lets testers choose the plan's phase on this phone, from the next start on. */
export function FeatureGateChoice() {
  const [chosen, setChosen] = useState(GATE);
  const [failure, setFailure] = useState('');

  useEffect(() => {
    void getStoredFgsOverrides().then(({ [PFP_FEATURE]: stored }) =>
      setChosen(OPTIONS.find(({ value }) => value === stored) ?? GATE),
    );
  }, []);

  async function choose(option: typeof GATE): Promise<void> {
    try {
      await (option.value
        ? setStoredFgsOverride(PFP_FEATURE, option.value)
        : deleteStoredFgsOverride(PFP_FEATURE));
      setChosen(option);
      setFailure('');
    } catch (error) {
      PfpLog.error(`The phase isn't stored: ${describeError(error)}`);
      setFailure(describeError(error));
    }
  }

  return (
    <View>
      <RivuzeText>{`Now: ${fgsClient.getCachedMajorPfpVersion()}. From the next start on:`}</RivuzeText>
      <RivuzeRadioPicker
        accessibilityLabel="Phase"
        options={OPTIONS}
        selectedOption={chosen}
        onSelectionChange={(option) => void choose(option)}
      />
      {!!failure && <RivuzeText role="alert">{failure}</RivuzeText>}
    </View>
  );
}
