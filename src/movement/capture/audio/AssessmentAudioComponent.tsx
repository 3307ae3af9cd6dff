import type { AudioControl } from './AudioControl';

/** Holds the players of a control while it's mounted. It draws nothing. */
export const AssessmentAudioComponent = (_props: { audioControl: AudioControl }) => null;
