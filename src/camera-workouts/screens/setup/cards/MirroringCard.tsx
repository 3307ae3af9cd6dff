import { storage } from '#camera-workouts/base';
import { aiwActionCreators } from '#camera-workouts/slice';
import { dispatch } from '#core/store';

import type { InstructionCardProps } from './InstructionCardProps';
import { MirroringInstructionsCard } from './MirroringInstructionsCard';

/** Hides the card now, and before all later workouts. */
function hideMirroringGuide(): void {
  dispatch(aiwActionCreators.setShowMirroringGuide(false));
  void storage.prod.showMirroringGuide.write(false);
}

export const MirroringCard = ({ onNext, onExit }: InstructionCardProps) => (
  <MirroringInstructionsCard
    onCallNext={onNext}
    onDontShowAgain={hideMirroringGuide}
    onExit={onExit}
  />
);
