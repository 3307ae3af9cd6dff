import {
  analyticsDebugRecording,
  deleteDebugStorageItems,
  storage,
  type StoredEntry,
} from '#camera-workouts/base';
import { convertMapToString, convertStringToMap, exerciseTypeMap } from '#camera-workouts/content';
import { aiwActionCreators as set, getAiwState, type RAiwState } from '#camera-workouts/slice';
import { resetSequencingConfig } from '#camera-workouts/trainer';
import { ForceTFLDelegate, MockCamVideoTypes, UserPreviewModes } from '#camera-workouts/vocabulary';
import { dispatch } from '#core/store';
import { ONE_SECOND_MS } from '#platform/utilities';

type Action = Parameters<typeof dispatch>[0];

/** An option of camera workouts for developers. */
export interface DeveloperOption<Value> {
  label: string;
  defaultVal: Value;
  read: () => Promise<Value>;
  change: (value: Value) => Promise<void>;
}

/** An option that the phone stores. Each workout begins with the stored value. */
const stored = <Value>(
  label: string,
  entry: StoredEntry<Value>,
  toAction?: (value: Value) => Action,
): DeveloperOption<Value> => ({
  label,
  defaultVal: entry.defaultVal,
  read: entry.readOrDefault,
  async change(value) {
    if (toAction) dispatch(toAction(value));
    await entry.write(value);
  },
});

/** An option that lasts until the application ends. */
function held<Value>(
  label: string,
  defaultVal: Value,
  select: (state: RAiwState['debugState']) => Value,
  toAction: (value: Value) => Action,
): DeveloperOption<Value> {
  return {
    label,
    defaultVal,
    read: async () => select(getAiwState().debugState),
    async change(value) {
      dispatch(toAction(value));
    },
  };
}

const { debug, prod } = storage;

export const TOGGLES: readonly DeveloperOption<boolean>[] = [
  stored('Show debug buttons', debug.showDebugToggles, set.setShowDebugToggles),
  stored('Show volume sliders', debug.showDebugMusicVolume, set.setShowDebugMusicVolume),
  stored(
    'Show where the workout stands',
    debug.showExperienceInfoOverlay,
    set.setShowExperienceInfoOverlay,
  ),
  held('Show clips', false, (state) => state.showVideoDebugInfo, set.setShowVideoMediaId),
  held(
    "Show the models' performance",
    false,
    (state) => state.showAlgorithmPerformance,
    set.setShowAlgorithmPerformance,
  ),
  stored('Film in place of the camera', debug.isMockCamEnabled, set.setIsMockCamMode),
  held(
    'Say who is in the picture by a button',
    false,
    (state) => state.isSimulateEventsEnabled,
    set.setIsSimulateEventsEnabled,
  ),
  stored('Test video collection', debug.isTestCollectionEnabled, set.setIsTestCollectionEnabled),
  stored("Don't cache clips", debug.disableAssetsCaching),
  stored(
    'Animated card after the warm-up',
    debug.animationCardOverride,
    set.setAnimationCardOverride,
  ),
  stored(
    'Adjust the workout flow',
    debug.isAdjustWorkoutFlowEnabled,
    set.setIsAdjustWorkoutFlowEnabled,
  ),
  held(
    'Form reminders',
    false,
    (state) => state.isFormReminderEnabled,
    set.setIsFormReminderCuesEnabled,
  ),
  {
    label: 'Write analytics to a file',
    defaultVal: false,
    read: async () => analyticsDebugRecording.isOn,
    async change(isOn) {
      analyticsDebugRecording.isOn = isOn;
    },
  },
];

/** This is a setting of the person, so a reset doesn't change it. */
export const UPLOAD_FILMS = stored(
  'Upload films of the exercises',
  prod.isVideoIngestionEnabled,
  set.setIsVideoIngestionEnabled,
);

const UP_TO_TEN = Array.from({ length: 11 }, (_, count) => count);
const FROM_ONE = [undefined, ...UP_TO_TEN.slice(1)];

interface PickedOption<Value> {
  option: DeveloperOption<Value>;
  values: readonly Value[];
}

export const LIMITS: readonly PickedOption<number | undefined>[] = [
  { option: stored('Rounds of the sample, at most', debug.roundCountOverride), values: FROM_ONE },
  { option: stored('Repetitions of the sample, at most', debug.maxRepCount), values: FROM_ONE },
];

export const NUMBERS: readonly PickedOption<number>[] = [
  {
    option: stored('Repetitions that the phone makes up, a minute', debug.simulatedRepetitions),
    values: UP_TO_TEN.map((tens) => 10 * tens),
  },
  {
    option: stored(
      'Repetitions in a check-in',
      debug.setCheckinRequiredReps,
      set.setCheckinRequiredReps,
    ),
    values: UP_TO_TEN,
  },
  {
    option: held(
      'Counting begins before the end of the intro, in ms',
      2 * ONE_SECOND_MS,
      (state) => state.orchestratorStartDelta,
      set.setOrchestratorStartDelta,
    ),
    values: UP_TO_TEN.map((halfSeconds) => (halfSeconds * ONE_SECOND_MS) / 2),
  },
];

export const MOCK_CAM_FILM: PickedOption<MockCamVideoTypes> = {
  option: held(
    'Film in place of the camera',
    MockCamVideoTypes.ONE_REP_EXERCISE,
    (state) => state.mockCamVideoType,
    set.setMockCamVideoType,
  ),
  values: Object.values(MockCamVideoTypes),
};

export const PREVIEW: PickedOption<UserPreviewModes> = {
  option: held(
    "The camera's picture",
    UserPreviewModes.NONE,
    (state) => state.userPreviewMode,
    set.setUserPreviewMode,
  ),
  values: Object.values(UserPreviewModes),
};

export const DELEGATE: PickedOption<ForceTFLDelegate> = {
  option: held(
    'The models run on',
    ForceTFLDelegate.NULL,
    (state) => state.forceTFLDelegate,
    set.setForceTFLDelegate,
  ),
  values: Object.values(ForceTFLDelegate),
};

type WorkoutMap = typeof exerciseTypeMap;

/** Which exercises the sample workout has. */
export const WORKOUT_MAP: DeveloperOption<WorkoutMap> = {
  label: 'Exercises of the sample',
  defaultVal: exerciseTypeMap,
  async read() {
    const text = await debug.dynamicWorkoutMap.readOrDefault();
    return text ? convertStringToMap(text) : exerciseTypeMap;
  },
  async change(map) {
    dispatch(set.setDynamicWorkoutMap(map));
    await debug.dynamicWorkoutMap.write(convertMapToString(map));
  },
};

const toDefault = <Value>({ change, defaultVal }: DeveloperOption<Value>) => change(defaultVal);

export async function resetOptions(): Promise<void> {
  resetSequencingConfig();
  await Promise.all([
    ...TOGGLES.map(toDefault),
    ...LIMITS.map(({ option }) => toDefault(option)),
    ...NUMBERS.map(({ option }) => toDefault(option)),
    toDefault(MOCK_CAM_FILM.option),
    toDefault(PREVIEW.option),
    toDefault(DELEGATE.option),
  ]);
  // The values are deleted, as later versions may have other defaults. Only the map is stored.
  await deleteDebugStorageItems();
  await toDefault(WORKOUT_MAP);
}
