import type { ReactNode } from 'react';

import { isAudioCaptureNotPossibleBecauseOfReason as isBecauseOf } from '#connectivity/accessory';
import { useStoreSelector } from '#core/store';
import { getString } from '#fitness-plan/strings';
import { PfpTrainerTipOverride, TrainerTipOnlyText } from '#fitness-plan/up-next';

interface FitnessInterventionWrapperProps {
  /** Shown when there is nothing to do. */
  smartTrainerTip?: ReactNode;
}

/** What is to be done for the plan. A workout without the band would leave no figures. */
export function FitnessInterventionWrapper({ smartTrainerTip }: FitnessInterventionWrapperProps) {
  // Undefined without a band, and until it has told.
  const isBandOff = useStoreSelector(({ common }) =>
    isBecauseOf('OffWrist', common?.accessory.audioCapturePossible ?? 0),
  );
  return (
    <PfpTrainerTipOverride
      trainerTip={
        isBandOff ? (
          <TrainerTipOnlyText personalTipText={getString('wear_band_intervention_text')} />
        ) : (
          smartTrainerTip
        )
      }
    />
  );
}
