import type { DataDeletionScope } from '#core/manifest';
import { dispatch } from '#core/store';
import { createSerialQueue, retry, RivuzePersistentStorage } from '#platform/utilities';

import { SETTING_NAMES, settingTable, type SettingName } from './settingTable';

type Settings = Partial<Record<SettingName, boolean>>;

// The operations run one after another, as a slow read would otherwise replace a newer value with
// an old one.
const inTurn = createSerialQueue();

function publish(name: SettingName, isOn: boolean) {
  dispatch(settingTable[name].changed(isOn));
}

/** Waits out a short failure of the storage, as the next read may be days away. */
async function read(name: SettingName): Promise<boolean> {
  const text = await retry(() => RivuzePersistentStorage.getItem(name), { retries: 2 });
  return text === null ? settingTable[name].isOnAtFirst : text === 'true';
}

/** Whether a setting is on, as last stored. Rejects if it can't be read. */
export const readSetting = (name: SettingName): Promise<boolean> => inTurn(() => read(name));

/**
 * Copies the stored settings to the `common` slice. This runs at the start, and again with the main
 * experience, as signing out clears the slice. Settings that can't be read stay as they are, and it
 * rejects.
 */
export function initializeSettings(): Promise<void> {
  return inTurn(async () => {
    await Promise.all(SETTING_NAMES.map(async (name) => publish(name, await read(name))));
  });
}

/**
 * Stores settings, and then updates the `common` slice. If storing fails, it rejects and nothing
 * changes.
 */
export function storeSettings(settings: Settings): Promise<void> {
  const changes = SETTING_NAMES.flatMap((name) => {
    const isOn = settings[name];
    return isOn === undefined ? [] : { name, isOn };
  });

  return inTurn(async () => {
    await RivuzePersistentStorage.multiSet(
      Object.fromEntries(changes.map(({ name, isOn }) => [name, String(isOn)])),
    );
    for (const { name, isOn } of changes) publish(name, isOn);
  });
}

/** Deletes the settings, but only if everything is deleted. This is a manifest's hook. */
export async function deleteStoredSettings(scope: DataDeletionScope): Promise<void> {
  if (scope !== 'All') return;

  await inTurn(async () => {
    await RivuzePersistentStorage.multiRemove([...SETTING_NAMES]);
    for (const name of SETTING_NAMES) publish(name, settingTable[name].isOnAtFirst);
  });
}
