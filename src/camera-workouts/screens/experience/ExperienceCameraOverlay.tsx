import type { ExperienceStage } from '#camera-workouts/vocabulary';

import { Leveler } from '../setup/leveler/Leveler';
import { PositioningOverlay } from './PositioningOverlay';

/** Guides phone and person while they see the camera's picture. */
export function ExperienceCameraOverlay({ experienceStage }: { experienceStage: ExperienceStage }) {
  if (experienceStage === 'LEVELER') return <Leveler />;
  return experienceStage === 'POSITIONING' ? <PositioningOverlay /> : null;
}
