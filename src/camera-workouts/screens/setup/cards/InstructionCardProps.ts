export interface InstructionCardProps {
  /** The card is done. */
  onNext: () => void;
  /** Leaves the workout. */
  onExit: () => void;
}
