/** A value that the phone keeps. Whoever writes it dispatches the action that goes with it. */
export interface StoredEntry<Value> {
  readonly defaultVal: Value;
  read(): Promise<Value | undefined>;
  readOrDefault(): Promise<Value>;
  write(value: Value): Promise<void>;
}

/** Not built yet: it keeps nothing. */
const entry = <Value>(defaultVal: Value): StoredEntry<Value> => ({
  defaultVal,
  read: async () => undefined,
  readOrDefault: async () => defaultVal,
  write: () => Promise.reject(new Error('Not built yet')),
});

export const storage = {
  prod: { isVideoIngestionEnabled: entry(false) },
  debug: {
    showDebugToggles: entry(true),
    showDebugMusicVolume: entry(false),
    isTestCollectionEnabled: entry(false),
    isAdjustWorkoutFlowEnabled: entry(false),
    setCheckinRequiredReps: entry(0),
    animationCardOverride: entry(false),
    showExperienceInfoOverlay: entry(false),
    isMockCamEnabled: entry(false),
    /** Without a limit undefined. */
    roundCountOverride: entry<number | undefined>(undefined),
    maxRepCount: entry<number | undefined>(undefined),
    /** JSON of pairs: an exercise type, and whether the test workout has it. */
    dynamicWorkoutMap: entry(''),
    disableAssetsCaching: entry(false),
  },
};
