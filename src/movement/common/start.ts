let hasEnded = false;

/** Whether the feed may ask about the person: their start is over, and home has shown. */
export const hasMovementStarted = (): boolean => hasEnded;

export function noteMovementStart(): void {
  hasEnded = true;
}
