import { useSyncExternalStore } from 'react';

import { countPersonChanges, subscribeToPersonChange } from './personChange';

/** Another number for each person. With it as its `key`, a page begins anew for the next one. */
export const usePersonChanges = (): number =>
  useSyncExternalStore(subscribeToPersonChange, countPersonChanges);
