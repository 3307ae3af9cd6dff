import { BehaviorSubject } from 'rxjs';

import type { StoreNocturoSettingsAction } from '#settings/framework';

// There is no notification setting until this domain is built.

const NONE = { enabled: 0, visible: 0 };
const counts = new BehaviorSubject(NONE);

/** How many of the bedside device's notifications are on, and shown. `next()` counts anew. */
export const nocturoNotificationSettingsCountBehaviorSubject = Object.assign(
  counts.asObservable(),
  { next: () => counts.next(NONE) },
);

/** Stores the change of one of those toggles. */
export function storeNocturoSettings(_action: StoreNocturoSettingsAction): Promise<void> {
  return Promise.resolve();
}
