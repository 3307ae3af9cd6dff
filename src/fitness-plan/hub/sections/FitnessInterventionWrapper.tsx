import type { ReactNode } from 'react';

import { isAudioCaptureNotPossibleBecauseOfReason as isBecauseOf } from '#connectivity/accessory';
import { useStoreSelector } from '#core/store';
import { getString } from '#fitness-plan/strings';
import { PfpTrainerTipOverride, TrainerTipOnlyText } from '#fitness-plan/up-next';

interface FitnessInterventionWrapperProps {
  /** A tip that shows when nothing is due. */
  smartTrainerTip?: ReactNode;
}

/**
 * Tells the person what to do next for the plan. It also asks for the band, as workouts without it
 * have no figures.
 */
export function FitnessInterventionWrapper({ smartTrainerTip }: FitnessInterventionWrapperProps) {
  // The value is missing without a band, and until the band has reported.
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
