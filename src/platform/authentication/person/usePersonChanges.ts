import { useSyncExternalStore } from 'react';

import { countPersonChanges, subscribeToPersonChange } from './personChange';

/**
 * A number that is different for each person. As a page's `key`, it restarts the page for the next
 * one.
 */
export const usePersonChanges = (): number =>
  useSyncExternalStore(subscribeToPersonChange, countPersonChanges);
