// Fills the store with what a workout needs before its first stage. None of these functions
// rejects.

import { aiwActionCreators } from '#camera-workouts/slice';
import { AiwLogger } from '#camera-workouts/vocabulary';
import { dispatch } from '#core/store';
import { NativeUtils } from '#native';
import { describeError } from '#platform/utilities';

import type { AnalyticsEventLogger } from '../reports/AnalyticsEventLogger';
import { updateCameraPermission } from '../screen/cameraPermission';
import { storage, type StoredEntry } from './storage';
import { isMockCamCohortIx } from './treatments';

/**
 * Taken from dispatch itself, so it follows whatever the store accepts.
 */
type Action = Parameters<typeof dispatch>[0];
type Analytics = Pick<AnalyticsEventLogger, 'logInteraction'>;

/**
 * The name is only a label for the log. The action alone decides which part of the store changes.
 */
function fill<Value>(name: string, value: Value, toAction: (value: Value) => Action) {
  AiwLogger.info(`${name}: ${String(value)}`);
  dispatch(toAction(value));
}

/**
 * Returns a function and reads nothing yet, so the lists below can be built when the module loads
 * and read the storage anew for each workout. If the storage fails, readOrDefault supplies the
 * default, which is dispatched like a stored value.
 */
const populate =
  <Value>(name: string, entry: StoredEntry<Value>, toAction: (value: Value) => Action) =>
  async () =>
    fill(name, await entry.readOrDefault(), toAction);

const { prod, debug } = storage;
const set = aiwActionCreators;

const populateIsVideoIngestionEnabled = populate(
  'isVideoIngestionEnabled',
  prod.isVideoIngestionEnabled,
  set.setIsVideoIngestionEnabled,
);

const populateStoreWithUserTapTheScreenShowCount = populate(
  'tapTheScreenShownCount',
  prod.tapTheScreenShownCount,
  set.setTapTheScreenShownCount,
);

/**
 * These values belong to the person, unlike the developer's options below, which belong to the
 * phone.
 */
const profile = [
  populate('isFirstTimeUser', prod.isFirstTimeUser, set.setIsFirstTimeUser),
  populate('showMirroringGuide', prod.showMirroringGuide, set.setShowMirroringGuide),
];

async function populateMockCamEnabled(): Promise<void> {
  const [isInExperiment, isChosen] = await Promise.all([
    isMockCamCohortIx(),
    debug.isMockCamEnabled.readOrDefault(),
  ]);
  // Either source is enough. A developer's false doesn't switch off what the experiment has turned
  // on.
  fill('isMockCamEnabled', isInExperiment || isChosen, set.setIsMockCamMode);
}

const developerOptions = [
  populate('showDebugButton', debug.showDebugToggles, set.setShowDebugToggles),
  populate('showDebugMusicVolume', debug.showDebugMusicVolume, set.setShowDebugMusicVolume),
  populate(
    'isTestCollectionEnabled',
    debug.isTestCollectionEnabled,
    set.setIsTestCollectionEnabled,
  ),
  populate(
    'isAdjustWorkoutFlowEnabled',
    debug.isAdjustWorkoutFlowEnabled,
    set.setIsAdjustWorkoutFlowEnabled,
  ),
  populate('checkinRequiredReps', debug.setCheckinRequiredReps, set.setCheckinRequiredReps),
  populate('animationCardOverride', debug.animationCardOverride, set.setAnimationCardOverride),
  populate(
    'showExperienceInfoOverlay',
    debug.showExperienceInfoOverlay,
    set.setShowExperienceInfoOverlay,
  ),
  populateMockCamEnabled,
];

/** If the setting can't be read, captions stay off. */
async function populateIsCCEnabled({ logInteraction }: Analytics): Promise<void> {
  try {
    // Where the native module lacks this method, the optional call gives undefined. The store then
    // keeps its value and no event is logged, so that "unknown" isn't reported as NOT_ENABLED.
    const isEnabled = await NativeUtils.areClosedCaptionsEnabled?.();
    if (isEnabled === undefined) return;
    fill('isCcEnabled', isEnabled, set.setIsCcEnabled);
    const action = isEnabled ? 'ENABLED' : 'NOT_ENABLED';
    logInteraction('OS', 'CC_enable', 'CC_enable', action);
  } catch (error) {
    AiwLogger.error(`The phone didn't tell about closed captions: ${describeError(error)}`);
  }
}

/** Called after the remote configuration and the new workout's state are ready. */
export async function populateNeededStatumStates({
  analyticsEventLogger,
}: {
  analyticsEventLogger: Analytics;
}): Promise<void> {
  // Everything starts at once and finishes in no fixed order, so no entry may rely on what another
  // one puts into the store. Promise.all rejects with the first rejection, without waiting for the
  // rest. A new entry must therefore handle its own errors, as populateIsCCEnabled does.
  await Promise.all([
    updateCameraPermission(),
    populateIsVideoIngestionEnabled(),
    ...profile.map((populateFlag) => populateFlag()),
    ...developerOptions.map((populateOption) => populateOption()),
    populateStoreWithUserTapTheScreenShowCount(),
    populateIsCCEnabled(analyticsEventLogger),
  ]);
}

/**
 * Notes that the person has trained, so that the next workouts skip the instructions for newcomers.
 * Never rejects.
 */
export async function setUserAsReturnUser(): Promise<void> {
  // The store changes at once, before the slower write. The stored value is what a later
  // populateNeededStatumStates reads.
  dispatch(set.setIsFirstTimeUser(false));
  await prod.isFirstTimeUser.write(false);
}
