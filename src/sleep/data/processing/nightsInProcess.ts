import { BehaviorSubject } from 'rxjs';

import { printRelativeTime, type RelativeTime } from '#platform/relative-time';
import { useBehaviorSubject } from '#platform/utilities';

export interface NightInProcess {
  /** Such as "2024-03-05". */
  day: string;
  /** By the person's own times, and not because the band has synced. */
  isEdited: boolean;
}

/** The nights that the service is working out. */
export const nightsInProcess = new BehaviorSubject<readonly NightInProcess[]>([]);

/** Whether the page's day is among them. A week and a month never are. */
export function useNightInProcess(relativeTime: RelativeTime): NightInProcess | undefined {
  const [nights] = useBehaviorSubject(nightsInProcess);
  return nights.find(({ day }) => day === printRelativeTime(relativeTime));
}

/** Not built yet: for the editor, before it tells the manager. */
export async function noteEditedNight(_day: RelativeTime): Promise<void> {}
