/*
 * Tests how a workout's settings are brought together at its start: the remote document, the
 * phone's storage, the experiments and the system's captions setting. Most tests prepare the
 * simulated phone, run the real loading functions and then look at the store. Others ask the
 * experiment functions directly. Several cases make a source fail, to show which value then stands
 * in for it.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';

import { getAiwState } from '#camera-workouts/slice';
import { AIW_COHORTIXS, PROD_STORAGE_KEYS } from '#camera-workouts/vocabulary';
import { initializeStatumFromManifests } from '#core/store';
import { aiwManifest } from '#manifest/camera-workouts';
import { initializeFeatureGateHandler } from '#platform/configuration';
import { featureGateHandler } from '#platform/feature-gates';
import { simulatedPhone } from '#simulator/phone';

import { populateNeededStatumStates, setUserAsReturnUser } from './populate';
import {
  applyRemoteDocument,
  defaultConfig,
  initAiwRemoteConfiguration,
  remoteConfig,
} from './remoteConfig';
import { deleteDebugStorageItems, storage } from './storage';
import {
  getDataUserType,
  getUserCohortixs,
  isUserInCorsaPool,
  isUserInOrovalPool,
} from './treatments';

const { build, closedCaptions, experiments, log, remoteConfiguration, steps } = simulatedPhone;

beforeEach(() => {
  // The phone is reset before the store is initialized, so each test starts with both fresh.
  simulatedPhone.reset({ signedIn: true });
  initializeStatumFromManifests({ aiwDomain: aiwManifest });
  // The configuration lives in its module and would otherwise carry over into the next test.
  onTestFinished(() => applyRemoteDocument());
});

/**
 * One mock serves all tests, so the assertion below looks at its last call and not at a count.
 */
const logInteraction = vi.fn();
const populate = () => populateNeededStatumStates({ analyticsEventLogger: { logInteraction } });

test('a workout takes the published volumes, and its log tells no key of a service', async () => {
  const document = { VOLUME_TRAINER: 2, VOLUME_MUSIC_ANDROID: 1, INGESTION_PROD_APIKEY: 'secret' };
  remoteConfiguration.setDocument('RivuzeAiw-1.0', document);
  await initAiwRemoteConfiguration();

  expect(remoteConfig.current).toEqual({ ...defaultConfig, ...document });
  // The phone isn't an iPhone here, so the music volume comes from VOLUME_MUSIC_ANDROID: 1 from
  // the document, and 0.3 by default.
  expect(getAiwState().generalState).toMatchObject({ userTrainerVolume: 2, userMusicVolume: 1 });
  expect(log.messages().join()).toContain('VOLUME_MUSIC_ANDROID, INGESTION_PROD_APIKEY');
  expect(log.messages().join()).not.toContain('secret');

  // A lone bracket isn't valid JSON. The failed load brings back the defaults and doesn't keep the
  // previous document.
  remoteConfiguration.setText('RivuzeAiw-1.0', '[');
  await initAiwRemoteConfiguration();
  expect(remoteConfig.current).toEqual(defaultConfig);
  expect(getAiwState().generalState).toMatchObject({ userTrainerVolume: 3, userMusicVolume: 0.3 });
});

test('a workout finds what the phone has kept of the person and the developer', async () => {
  await setUserAsReturnUser();
  await storage.prod.tapTheScreenShownCount.write(2);
  await storage.debug.setCheckinRequiredReps.write(4);
  // Valid JSON, but a string where a boolean belongs, so the default false is expected.
  simulatedPhone.storage.set(PROD_STORAGE_KEYS.IS_VIDEO_INGESTION_ENABLED, '"yes"');
  // The developer's own option isn't set, so the experiment alone must turn the simulated camera
  // on.
  experiments.setTreatment(AIW_COHORTIXS.MOCK_CAM_REPORT_COHORT_IX, 'T1');
  closedCaptions.enable(true);
  // setUserAsReturnUser has also changed the old store. With a new one, isFirstTimeUser can only
  // be false because it was stored.
  initializeStatumFromManifests({ aiwDomain: aiwManifest });
  await populate();

  expect(getAiwState()).toMatchObject({
    generalState: {
      isVideoIngestionEnabled: false,
      tapTheScreenShownCount: 2,
      checkinRequiredReps: 4,
      isCcEnabled: true,
    },
    profileState: { isFirstTimeUser: false, showMirroringGuide: true },
    debugState: { isMockCamEnabled: true, showDebugToggles: true },
  });
  expect(logInteraction).toHaveBeenLastCalledWith('OS', 'CC_enable', 'CC_enable', 'ENABLED');

  // Removes the developer's keys only, so the person's value must survive.
  await deleteDebugStorageItems();
  expect(await storage.debug.setCheckinRequiredReps.read()).toBeUndefined();
  expect(await storage.prod.isFirstTimeUser.read()).toBe(false);
});

test('a workout begins although the storage fails and the phone tells nothing', async () => {
  simulatedPhone.storage.setFailing(true);
  // Refuses the captions query, so isCcEnabled keeps the new store's value.
  steps.refuse('NativeUtils.areClosedCaptionsEnabled', 1);
  await setUserAsReturnUser();
  await populate();
  expect(getAiwState()).toMatchObject({
    generalState: { isVideoIngestionEnabled: false, isCcEnabled: false },
    debugState: { isMockCamEnabled: false },
  });
});

test('an experiment is asked for once, and one without a known treatment again', async () => {
  const { EXPOSE_DEBUG_FEATURE_PAGE_COHORT_IX: joined, MOCK_CAM_COHORT_IX: unknown } =
    AIW_COHORTIXS;
  experiments.setTreatment(joined, 'T1');
  // T2 isn't a treatment this experiment knows, so it's recorded as UNKNOWN and not as joined.
  experiments.setTreatment(unknown, 'T2');

  expect(await getUserCohortixs()).toEqual([joined]);
  // Remembers how many triggers there were, so that the slice below holds just those of the second
  // call. Only the unknown experiment is among them, as the other answers are reused.
  const { length } = experiments.triggers();
  expect(await getUserCohortixs()).toEqual([joined]);
  expect(experiments.triggers().slice(length)).toEqual([unknown]);
  expect(getAiwState().profileState.cohortixs[unknown]).toBe('UNKNOWN');
});

// A debug build counts as alpha, and T1 turns a beta build's data into prod. A store build is prod
// anyway.
test.each([
  { type: 'debug', treatment: 'C', userType: 'alpha' },
  { type: 'beta', treatment: 'C', userType: 'beta' },
  { type: 'beta', treatment: 'T1', userType: 'prod' },
  { type: 'store', treatment: 'T1', userType: 'prod' },
] as const)(
  'data of a $type build with $treatment is of $userType',
  async ({ type, treatment, userType }) => {
    build.setType(type);
    experiments.setTreatment(AIW_COHORTIXS.OVERRIDE_USER_TYPE_TO_PROD, treatment);
    expect(await getDataUserType()).toBe(userType);
    // A store build doesn't ask the experiment at all, as its answer couldn't change anything.
    expect(experiments.triggers()).toHaveLength(type === 'store' ? 0 : 1);
  },
);

test('nothing is uploaded while nobody can tell who may be filmed', async () => {
  simulatedPhone.reset({ signedIn: true });
  // The network goes away before the feature gates are initialized, so they can't be fetched.
  simulatedPhone.network.goOffline();
  initializeFeatureGateHandler(featureGateHandler);

  // Without gates, the two checks fall back to opposite answers, so they can't share one default.
  expect(await isUserInCorsaPool()).toBe(true);
  expect(await isUserInOrovalPool()).toBe(false);
});
