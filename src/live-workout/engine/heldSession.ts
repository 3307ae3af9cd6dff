import { BehaviorSubject } from 'rxjs';

import { useBehaviorSubject } from '#platform/utilities';

import type { LiveWorkoutSession } from './LiveWorkout';

/** The live workout. Only the updater changes it. */
export const heldSession = new BehaviorSubject<LiveWorkoutSession | null>(null);

/** The phone's live workout. After its end it stays until the next start. */
export function useLiveWorkoutSession(): LiveWorkoutSession | null {
  return useBehaviorSubject(heldSession)[0];
}
