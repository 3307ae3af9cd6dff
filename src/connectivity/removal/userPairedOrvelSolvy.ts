// Whether the person has paired the bedside device.

import { RivuzePersistentStorage } from '#platform/utilities';

const KEY = 'HasUserPairedOrvelSolvy';

export function saveUserPairedOrvelSolvy(): Promise<void> {
  return RivuzePersistentStorage.setItem(KEY, 'true');
}

export async function hasUserPairedOrvelSolvy(): Promise<boolean> {
  return (await RivuzePersistentStorage.getItem(KEY)) === 'true';
}

export function clearUserPairedOrvelSolvy(): Promise<void> {
  return RivuzePersistentStorage.removeItem(KEY);
}
