import { useState } from 'react';

import { StorageKey } from '#fitness-plan/base';
import { HealthRecAPIStage, PFPConsts, setAppEnvByStage } from '#fitness-plan/service';
import { describeError, RivuzePersistentStorage } from '#platform/utilities';
import { RivuzeRadioPicker } from '#ui/buttons';
import { RivuzeDeveloperPage } from '#ui/pages';
import { RivuzeText } from '#ui/text';

const OPTIONS = Object.values(HealthRecAPIStage).map((stage) => ({ name: stage, value: stage }));

/** Lets testers choose the recommendation service, from now on and after a restart. */
export default function PFPEndpointsConfigDebug() {
  const [stage, setStage] = useState(PFPConsts.HEALTH_REC_STAGE);
  const [failure, setFailure] = useState('');

  async function choose(chosen: HealthRecAPIStage): Promise<void> {
    try {
      await RivuzePersistentStorage.setItem(
        StorageKey.environmentFacingStage,
        JSON.stringify(chosen),
      );
      setAppEnvByStage(chosen);
      setStage(chosen);
      setFailure('');
    } catch (error) {
      setFailure(describeError(error));
    }
  }

  return (
    <RivuzeDeveloperPage title="Fitness plan: services">
      <RivuzeRadioPicker
        accessibilityLabel="Stage"
        options={OPTIONS}
        selectedOption={OPTIONS.find(({ value }) => value === stage)}
        onSelectionChange={({ value }) => void choose(value)}
      />
      {!!failure && <RivuzeText role="alert">{failure}</RivuzeText>}
    </RivuzeDeveloperPage>
  );
}
