import { BehaviorSubject } from 'rxjs';

import type { FollowedNight } from './nightsToFollow';

/** The nights that the service is working out. */
export const nightsInProcess = new BehaviorSubject<readonly FollowedNight[]>([]);
