import type { DataDeletionScope } from '#core/manifest';
import { dispatch } from '#core/store';
import {
  createLogger,
  createSerialQueue,
  describeError,
  RivuzePersistentStorage,
} from '#platform/utilities';

import { SETTING_NAMES, settingTable, type SettingName } from './settingTable';

type Settings = Partial<Record<SettingName, boolean>>;

const log = createLogger('StoredSettings');

// Or a slow read would put an old value over the one that has just been stored.
const inTurn = createSerialQueue();

function publish(name: SettingName, isOn: boolean) {
  dispatch(settingTable[name].changed(isOn));
}

async function read(name: SettingName): Promise<boolean> {
  try {
    const text = await RivuzePersistentStorage.getItem(name);
    return text === null ? settingTable[name].isOnAtFirst : text === 'true';
  } catch (error) {
    log.error(`${name} can't be read, and counts as off: ${describeError(error)}`);
    return false;
  }
}

/** Whether it's on, as it was stored last. One that can't be read is off. */
export const readSetting = (name: SettingName): Promise<boolean> => inTurn(() => read(name));

/**
 * Brings the stored toggles into the `common` slice: at start, and again with the main experience,
 * as signing out clears the slice. A toggle that can't be read is off.
 */
export function initializeSettings(): Promise<void> {
  return inTurn(async () => {
    await Promise.all(SETTING_NAMES.map(async (name) => publish(name, await read(name))));
  });
}

/** The `common` slice follows once they are stored. If that fails, it rejects and nothing changes. */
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

/** A manifest's deletion hook: the toggles go only when everything does. */
export async function deleteStoredSettings(scope: DataDeletionScope): Promise<void> {
  if (scope !== 'All') return;

  await inTurn(async () => {
    await RivuzePersistentStorage.multiRemove([...SETTING_NAMES]);
    for (const name of SETTING_NAMES) publish(name, settingTable[name].isOnAtFirst);
  });
}
