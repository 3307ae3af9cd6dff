/*
 * Checks the common slice through the store: the tests dispatch actions and read the result with
 * `getState`, so the root reducer, the handler tables and the records are tested together. Before
 * each test the store is set up again with the common manifest alone, and `commonInit` creates the
 * slice, so the tests start from the defaults.
 */
import { beforeEach, expect, test } from 'vitest';

import {
  commonInit,
  commonManifestStore,
  dispatch,
  getState,
  initializeStatumFromManifests,
} from '#core/store';

import { createCommonInitState } from './CommonInitState';

const creators = commonManifestStore.store.actionCreators;
const band = { identifier: 'band-1', name: 'Orvel', transport: 'GATT' };
/**
 * It's undefined while the slice doesn't exist. `toJS` also turns the nested records into plain
 * objects, so that results can be compared with literals.
 */
const common = () => getState().common?.toJS();
const defaults = createCommonInitState().toJS();

beforeEach(() => {
  initializeStatumFromManifests({ common: commonManifestStore });
  dispatch(commonInit());
});

test('takes no other action before it is initialised', () => {
  // Sets the store up again without `commonInit`, as `beforeEach` has already created the slice.
  initializeStatumFromManifests({ common: commonManifestStore });

  expect(() => dispatch(creators.commonAuthSetLoggedIn())).toThrow('before COMMON_INIT');
  expect(getState().common).toBeUndefined();
});

test('a second initialisation leaves it as it is', () => {
  // The slice has to differ from the defaults first. The initial slice is one shared object, so
  // starting over from it would otherwise go unnoticed.
  dispatch(creators.commonSetAccessory(band));
  const before = getState().common;

  dispatch(commonInit());

  expect(getState().common).toBe(before);
});

const lastSync = { lastSyncTime: '2025-06-13T13:00:00Z' };

// A row holds an action, the part of the slice it belongs to and the fields it must change. The
// values differ from the defaults, as otherwise a handler that does nothing would pass. For audio
// capture, 0 and `false` must be stored as they are and not be taken for the default null.
test.each([
  [creators.commonAuthSetIsLoggingOut(), 'authentication', { logInStatus: 'IS_LOGGING_OUT' }],
  [creators.commonAuthSetFeatureStage('Alpha'), 'authentication', { featureStage: 'Alpha' }],
  [creators.commonSetAccessory(band), 'accessory', { accessory: band }],
  [creators.commonAccessorySetStatus('Connected'), 'accessory', { accessoryStatus: 'Connected' }],
  [creators.commonAccessorySetAudioCapturePossible(0), 'accessory', { audioCapturePossible: 0 }],
  [
    creators.commonAccessorySetAudioCaptureOngoing(false),
    'accessory',
    { audioCaptureOngoing: false },
  ],
  [creators.commonAccessorySetMicStatus('Off'), 'accessory', { micStatus: 'Off' }],
  [creators.commonSetTELVOSyncInformation(lastSync), 'telvo', { telvoSyncInformation: lastSync }],
  [creators.lowBatteryNotificationChanged(true), 'notificationSettingsState', { batteryLow: true }],
  [
    creators.batteryChargedNotificationChanged(true),
    'notificationSettingsState',
    { batteryCharged: true },
  ],
  [
    creators.featureDiscoveryNotificationChanged(true),
    'notificationSettingsState',
    { featureDiscovery: true },
  ],
  [
    creators.completedActivitySessionNotificationChanged(true),
    'notificationSettingsState',
    { completedActivitySession: true },
  ],
  [
    creators.sedentaryTimeRemainingLowNotificationChanged(true),
    'notificationSettingsState',
    { sedentaryTimeRemainingLow: true },
  ],
  [
    creators.updateBandNotificationSetting('phoneCalls', true),
    'bandNotificationSettingsState',
    { phoneCalls: true },
  ],
] as const)('$0.type changes its field and no other', (action, part, change) => {
  dispatch(action);

  // Compares the whole slice, so a change in another part fails too. The part is copied into a new
  // object, as the tests share `defaults`.
  expect(common()).toEqual({ ...defaults, [part]: Object.assign({}, defaults[part], change) });
});

test.each(['commonAuthSetIsLoggingIn', 'commonAuthSetLoggedIn'] as const)(
  'the error of a failed sign-in is kept until %s',
  (nextStep) => {
    const error = new Error('Refused');
    dispatch(creators.commonAuthSetLogInError(error));
    expect(getState().common?.authentication.logInStatus).toBe('LOG_IN_ERROR');
    expect(getState().common?.authentication.logInError).toBe(error);

    // 'commonAuthSetLoggedIn' comes straight after the error here, so it must clear the error
    // itself and not rely on 'commonAuthSetIsLoggingIn'.
    dispatch(creators[nextStep]());

    expect(getState().common?.authentication.logInError).toBeUndefined();
  },
);

test('the staged profile and the capabilities keep what a change leaves out', () => {
  dispatch(creators.commonStagedOobeUpdateProfile({ birthYear: 1990, height: 1.7 }));
  // This update has no `birthYear`, so 1990 must survive while the height goes from 1.7 to 1.8.
  dispatch(creators.commonStagedOobeUpdateProfile({ height: 1.8 }));
  dispatch(creators.commonAccessorySetCapabilities({ phoneCalls: 'SUPPORTED' }));
  // Must leave `phoneCalls` at 'SUPPORTED' from the action before. The other four keep their
  // defaults.
  dispatch(creators.commonAccessorySetCapabilities({ liveFitnessData: 'SUPPORTED' }));

  expect(getState().common?.stagedOobe.profile).toEqual({ birthYear: 1990, height: 1.8 });
  expect(getState().common?.accessory.capabilities).toEqual({
    liveFitnessData: 'SUPPORTED',
    textMessageForwarding: 'UNSUPPORTED',
    toneAnalysis: 'UNKNOWN',
    hapticFeedback: 'UNSUPPORTED',
    phoneCalls: 'SUPPORTED',
    mediaControls: 'UNSUPPORTED',
  });
});

test('signing out forgets everything', () => {
  dispatch(creators.commonSetAccessory(band));
  dispatch(creators.commonAuthSetFeatureStage('Alpha'));
  dispatch(creators.commonStagedOobeUpdateProfile({ weight: 70 }));
  dispatch(creators.lowBatteryNotificationChanged(true));
  dispatch(creators.toggleFullPageModalAction(true));

  dispatch(creators.commonAuthSetLoggedOut());

  // `toEqual` ignores keys whose value is undefined, so the status alone can stand for the
  // authentication part.
  expect(common()).toEqual({ ...defaults, authentication: { logInStatus: 'LOGGED_OUT' } });
});

// The rows cover showing and hiding without options, and options without a reason. In the last
// case the default reason doesn't step in, so null is expected.
test.each([
  [true, undefined, { reason: 'SessionUnhealthy', allowAppUsage: 'Allowed' }],
  [false, undefined, { reason: null, allowAppUsage: 'Allowed' }],
  [true, { allowAppUsage: 'Blocked' }, { reason: null, allowAppUsage: 'Blocked' }],
] as const)(
  'toggling the modal to %s with %o keeps nothing of the one before',
  (show, options, expected) => {
    // Starts from a blocked modal with a reason, neither of which is a default, so a value that is
    // carried over would show.
    dispatch(
      creators.toggleFullPageModalAction(true, {
        reason: 'AttentionRequired',
        allowAppUsage: 'Blocked',
      }),
    );

    dispatch(creators.toggleFullPageModalAction(show, options));

    expect(common()?.fullPageModal).toEqual({ show, ...expected });
  },
);

// Plain objects inherit "constructor", so a check with `in` would accept it. This row makes sure
// that just own keys count.
test.each(['email', 'constructor'])('refuses the unknown band setting "%s"', (key) => {
  const before = getState();
  // Built by hand, as the creator's type doesn't allow these keys.
  const action = { type: 'UPDATE_BAND_NOTIFICATION_SETTING', payload: { key, value: true } };

  expect(() => dispatch(action)).toThrow(`no notification setting "${key}"`);
  expect(getState()).toBe(before);
});
