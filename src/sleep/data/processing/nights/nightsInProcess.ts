import { BehaviorSubject } from 'rxjs';

import { printRelativeTime, type RelativeTime } from '#platform/relative-time';
import { useBehaviorSubject } from '#platform/utilities';

import type { NightInProcess } from './unfinishedNights';

/** The nights that the service is working out. */
export const nightsInProcess = new BehaviorSubject<readonly NightInProcess[]>([]);

/** Whether the page's day is among them. A week and a month never are. */
export function useNightInProcess(relativeTime: RelativeTime): NightInProcess | undefined {
  const [nights] = useBehaviorSubject(nightsInProcess);
  return nights.find(({ day }) => day === printRelativeTime(relativeTime));
}
