import { storage } from '#camera-workouts/base';
import { aiwActionCreators } from '#camera-workouts/slice';
import { AiwLogger } from '#camera-workouts/vocabulary';
import { dispatch } from '#core/store';
import { describeError } from '#platform/utilities';

import type { InstructionCardProps } from './InstructionCardProps';
import { MirroringInstructionsCard } from './MirroringInstructionsCard';

/** Hides the card now, and before all later workouts. */
async function hideMirroringGuide(): Promise<void> {
  dispatch(aiwActionCreators.setShowMirroringGuide(false));
  try {
    await storage.prod.showMirroringGuide.write(false);
  } catch (error) {
    AiwLogger.error(`The guide to mirroring comes again: ${describeError(error)}`);
  }
}

export const MirroringCard = ({ onNext, onExit }: InstructionCardProps) => (
  <MirroringInstructionsCard
    onCallNext={onNext}
    onDontShowAgain={() => void hideMirroringGuide()}
    onExit={onExit}
  />
);
