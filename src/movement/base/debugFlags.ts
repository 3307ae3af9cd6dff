import * as v from 'valibot';

import { isDebugBuild, readStoredJson, RivuzePersistentStorage } from '#platform/utilities';

// A developer's settings. They belong to the phone, and store builds ignore them.

export const DEBUG_FLAGS = ['OVERRIDE_FTUE_AS_TRUE', 'GET_ALL_CORRECTIVES', 'DISABLE_CSE'] as const;
export type DebugFlag = (typeof DEBUG_FLAGS)[number];

const KEY = 'movementDebugSettings';

const Settings = v.object({
  flags: v.array(v.picklist(DEBUG_FLAGS)),
  /** Replaces the present time. ISO 8601. */
  now: v.optional(v.string()),
  /** Replaces the build's movement services. */
  endpoint: v.optional(v.object({ domain: v.string(), apiKey: v.string() })),
});
export type DebugSettings = v.InferOutput<typeof Settings>;

const NONE: DebugSettings = { flags: [] };
let settings = NONE;

export const getDebugSettings = (): DebugSettings => (isDebugBuild() ? settings : NONE);

export const isDebugFlagOverride = (flag: DebugFlag): boolean =>
  getDebugSettings().flags.includes(flag);

/** Reads the settings. Call this once at a start. Rejects if the phone's storage fails. */
export async function initializeDebugFlags(): Promise<void> {
  if (isDebugBuild()) settings = (await readStoredJson(KEY, Settings)) ?? NONE;
}

/** Stores settings. They apply at once, and after a restart. */
export async function storeDebugSettings(changed: DebugSettings): Promise<void> {
  await RivuzePersistentStorage.setItem(KEY, JSON.stringify(changed));
  settings = changed;
}
