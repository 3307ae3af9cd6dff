import * as v from 'valibot';

import { parseJson, RivuzePersistentStorage } from '#platform/utilities';

import { AVATAR_VISIBILITY_KEY, IMAGES_VISIBILITY_KEY } from './visibilityKeys';

const HIDDEN_AT_FIRST: readonly string[] = [IMAGES_VISIBILITY_KEY, AVATAR_VISIBILITY_KEY];

/** Whether the person wants to see that. */
export async function fetchVisibilitySetting(key: string): Promise<boolean> {
  const stored = await RivuzePersistentStorage.getItem(key);
  const setting = stored === null ? undefined : parseJson(stored, v.boolean());
  return setting ?? !HIDDEN_AT_FIRST.includes(key);
}

export async function storeVisibilitySetting(key: string, value: boolean): Promise<void> {
  await RivuzePersistentStorage.setItem(key, JSON.stringify(value));
}
