export interface InstructionCardProps {
  /** Called when the card is done. */
  onNext: () => void;
  /** Leaves the workout. */
  onExit: () => void;
}
