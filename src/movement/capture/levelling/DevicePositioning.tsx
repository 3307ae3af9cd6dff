import type { AudioControl } from '../audio';

export interface DevicePositioningProps {
  /** Unset while an exercise is interrupted. */
  isPositioningBeforeExerciseBegin: boolean;
  shouldStartTimers: boolean;
  /** The phone has stood level for three seconds. */
  onAlignmentComplete: () => void;
  /** The person goes on with the phone as it stands. */
  onSkip: () => void;
  onCancelPress: () => void;
  onHelpShown: () => void;
  /** For a minute nothing has happened. */
  onLongUserIdle: () => void;
  audioControl: AudioControl;
}

/** Lies over the camera's picture. It reads the phone's angle itself. */
export const DevicePositioning = (_props: DevicePositioningProps) => null;
