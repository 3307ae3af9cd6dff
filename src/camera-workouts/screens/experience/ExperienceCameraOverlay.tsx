import type { ExperienceStage } from '#camera-workouts/vocabulary';

import { Leveler } from '../setup/leveler/Leveler';
import { PositioningOverlay } from './PositioningOverlay';

/** Instructions over the camera's picture, for positioning the phone and the person. */
export function ExperienceCameraOverlay({ experienceStage }: { experienceStage: ExperienceStage }) {
  if (experienceStage === 'LEVELER') return <Leveler />;
  return experienceStage === 'POSITIONING' ? <PositioningOverlay /> : null;
}
