import { DateTime } from 'luxon';
import * as v from 'valibot';

import { readStoredJson, RivuzePersistentStorage, type FieldsOf } from '#platform/utilities';

const STATE_KEY = 'AccessoryProfile_SyncState';
const TIME_KEY = 'accessoryProfileSyncTime';

const ProfileState = v.object({
  accessoryIdentifier: v.string(),
  settingData: v.record(v.string(), v.unknown()),
  personId: v.optional(v.nullable(v.string())),
} satisfies FieldsOf<ProfileState>);

interface ProfileState {
  accessoryIdentifier: string;
  /** The payload of the user profile setting. */
  settingData: object;
  personId?: string | null;
}

/** Stores what the last update sent to which band, and when. */
export const ProfileSyncState = {
  getProfileState: (): Promise<ProfileState | null> => readStoredJson(STATE_KEY, ProfileState),

  setProfileState: (state: ProfileState): Promise<void> =>
    RivuzePersistentStorage.setItem(STATE_KEY, JSON.stringify(state)),

  async getLastSyncTime(): Promise<DateTime<true> | null> {
    const time = DateTime.fromISO((await RivuzePersistentStorage.getItem(TIME_KEY)) ?? '');
    return time.isValid ? time : null;
  },

  setLastSyncTime: (time: DateTime<true>): Promise<void> =>
    RivuzePersistentStorage.setItem(TIME_KEY, time.toISO()),

  async clearSyncState(): Promise<void> {
    await RivuzePersistentStorage.removeItem(TIME_KEY);
    await RivuzePersistentStorage.removeItem(STATE_KEY);
  },
};
