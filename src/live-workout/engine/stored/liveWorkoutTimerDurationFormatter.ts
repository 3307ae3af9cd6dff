export interface LiveWorkoutTimerText {
  /** "mm:ss", or "hh:mm:ss" from an hour on. */
  text: string;
  accessibilityText: string;
  type: 'above-an-hour' | 'below-an-hour';
}

/** Not built yet: the timer stands at zero. */
export function liveWorkoutTimerDurationFormatter(_seconds: number): LiveWorkoutTimerText {
  return { text: '00:00', accessibilityText: '', type: 'below-an-hour' };
}
