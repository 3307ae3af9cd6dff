import * as v from 'valibot';

import { AiwLogger, DEBUG_STORAGE_KEYS, PROD_STORAGE_KEYS } from '#camera-workouts/vocabulary';
import { createPersonRecord } from '#platform/authentication';
import { describeError, readStoredJson, RivuzePersistentStorage } from '#platform/utilities';

/** A value that the phone stores. When you write it, also dispatch the matching action. */
export interface StoredEntry<Value> {
  readonly defaultVal: Value;
  read(): Promise<Value | undefined>;
  /** Returns the default if nothing is stored, or the storage fails. */
  readOrDefault(): Promise<Value>;
  /** Stores the value. Undefined removes it. */
  write(value: Value): Promise<void>;
}

function entry<Value>(
  key: string,
  schema: v.GenericSchema<unknown, Value>,
  defaultVal: Value,
): StoredEntry<Value> {
  const read = async () => (await readStoredJson(key, schema)) ?? undefined;
  return {
    defaultVal,
    read,
    async readOrDefault() {
      try {
        return (await read()) ?? defaultVal;
      } catch (error) {
        AiwLogger.error(`${key} can't be read: ${describeError(error)}`);
        return defaultVal;
      }
    },
    write: (value) =>
      value === undefined
        ? RivuzePersistentStorage.removeItem(key)
        : RivuzePersistentStorage.setItem(key, JSON.stringify(value)),
  };
}

/**
 * A value of the current person. Whoever takes over the phone begins with the default. None of its
 * operations rejects.
 */
function personal<Value>(
  key: string,
  schema: v.GenericSchema<unknown, Value>,
  defaultVal: Value,
): StoredEntry<Value> {
  const { read, write } = createPersonRecord(key, schema);
  return {
    defaultVal,
    read: async () => (await read()) ?? undefined,
    readOrDefault: async () => (await read()) ?? defaultVal,
    write,
  };
}

const flag = (key: string, defaultVal: boolean) => entry(key, v.boolean(), defaultVal);
const count = (key: string) => entry(key, v.number(), 0);
/** A limit. Undefined means that there is none. */
const limit = (key: string) => entry(key, v.optional(v.number()), undefined);

export const storage = {
  /** The person's values. */
  prod: {
    isFirstTimeUser: personal(PROD_STORAGE_KEYS.IS_FIRST_TIME_USER, v.boolean(), true),
    showMirroringGuide: personal(PROD_STORAGE_KEYS.SHOW_MIRRORING_GUIDE, v.boolean(), true),
    isVideoIngestionEnabled: personal(
      PROD_STORAGE_KEYS.IS_VIDEO_INGESTION_ENABLED,
      v.boolean(),
      false,
    ),
    tapTheScreenShownCount: personal(
      PROD_STORAGE_KEYS.TAP_THE_SCREEN_INSTRUCTIONS_SHOWN_COUNT,
      v.number(),
      0,
    ),
  },
  debug: {
    showDebugToggles: flag(DEBUG_STORAGE_KEYS.SHOW_DEBUG_TOGGLES, true),
    showDebugMusicVolume: flag(DEBUG_STORAGE_KEYS.SHOW_DEBUG_MUSIC_VOLUME, false),
    isTestCollectionEnabled: flag(DEBUG_STORAGE_KEYS.IS_TEST_COLLECTION_ENABLED, false),
    isAdjustWorkoutFlowEnabled: flag(DEBUG_STORAGE_KEYS.IS_ADJUST_WORKOUT_FLOW_ENABLED, false),
    simulatedRepetitions: count(DEBUG_STORAGE_KEYS.SIMULATE_REPETITIONS_EVENT_FREQUENCY),
    setCheckinRequiredReps: count(DEBUG_STORAGE_KEYS.CHECKIN_REQUIRED_REPS),
    animationCardOverride: flag(DEBUG_STORAGE_KEYS.ANIMATION_CARD_OVERRIDE, false),
    showExperienceInfoOverlay: flag(DEBUG_STORAGE_KEYS.SHOW_EXPERIENCE_INFO_OVERLAY, false),
    isMockCamEnabled: flag(DEBUG_STORAGE_KEYS.IS_MOCK_CAM, false),
    roundCountOverride: limit(DEBUG_STORAGE_KEYS.OVERRIDE_ROUNDS_COUNT),
    maxRepCount: limit(DEBUG_STORAGE_KEYS.MAX_REP_COUNT),
    /** A JSON list of pairs: an exercise type, and whether the test workout includes it. */
    dynamicWorkoutMap: entry(DEBUG_STORAGE_KEYS.DYNAMIC_WORKOUT_MAP, v.string(), ''),
    disableAssetsCaching: flag(DEBUG_STORAGE_KEYS.DISABLE_ASSETS_CACHING, false),
  },
};

/** Resets all developer's options to their defaults. */
export const deleteDebugStorageItems = (): Promise<void> =>
  RivuzePersistentStorage.multiRemove(Object.values(DEBUG_STORAGE_KEYS));
