import { applyChange, findChange, NOTHING } from '#platform/machine';

import {
  bluetoothRules,
  choosingRules,
  connectingRules,
  locationRules,
  searchingRules,
} from '../../discovery/discoveryRules';
import {
  joiningRules,
  networksRules,
  noteWifi,
  onJoined,
  passwordRules,
} from '../../wifi/wifiRules';
import type { SetUpEvent, SetUpRules } from './SetUpEvent';
import type { SetUpState, SetUpStep } from './SetUpState';
import {
  all,
  associate,
  beginSearch,
  enter,
  fail,
  finish,
  leave,
  report,
  returnsTo,
  run,
  succeed,
} from './steps';

/** Goes to the search. Steps that a stopped set-up has already finished are skipped. */
const toSearch = ({ known }: SetUpState) =>
  known?.isInWifi === 'yes' ? associate() : enter('bluetooth', {}, { type: 'checkBluetooth' });

/** Rules while the phone looks for the device, or is connected to it. */
const withPhone = {
  setUpFailed: (_, { code }) =>
    fail(code === 'DEVICE_REFUSED' ? 'refused' : 'notConnected', report('connectionFailed', code)),
  stepFailed: (_, { failure }) => fail(failure, report('connectionFailed')),
  bluetoothMissed: (state) =>
    enter('bluetooth', { ...returnsTo(state), isPermissionMissing: true }),
  joined: onJoined,
} satisfies SetUpRules;

const TABLE: Record<SetUpStep, SetUpRules> = {
  sideOfBed: {
    sideOfBedChosen: (state, { side }) =>
      all(
        run({ type: 'noteSideOfBed', side }),
        state.isTakenUp ? toSearch(state) : enter('placement'),
      ),
    backPressed: () => leave(),
  },
  placement: {
    nextPressed: () => enter('pluggingIn'),
    backPressed: () => enter('sideOfBed'),
  },
  pluggingIn: {
    nextPressed: toSearch,
    backPressed: ({ mode }) => (mode === 'onboarding' ? enter('placement') : leave()),
  },
  bluetooth: bluetoothRules,
  location: locationRules,
  searching: { ...withPhone, ...searchingRules },
  choosing: { ...withPhone, ...choosingRules },
  connecting: { ...withPhone, ...connectingRules },
  networks: { ...withPhone, ...networksRules },
  password: { ...withPhone, ...passwordRules },
  joining: { ...withPhone, ...joiningRules },
  associating: {
    // The device's light has answered, so it's in the Wi-Fi even without a report.
    associated: (state) => succeed(noteWifi(state, 'yes')),
    stepFailed: (_, { failure }) => fail(failure),
    successSeen: () => enter('wakeUpTime'),
  },
  wakeUpTime: {
    wakeUpTimeChosen: (_, { time }) => enter('firstAlarm', { wakeUpTime: time }),
  },
  firstAlarm: {
    firstAlarmSettled: finish,
    backPressed: () => enter('wakeUpTime'),
  },
  // The progress may belong to another set-up by now.
  done: { progressRead: () => NOTHING },
};

/** Rules after a failure, whatever the step. */
const FAILED: SetUpRules = {
  tryAgainPressed: (state) =>
    state.step === 'associating' ? associate() : beginSearch(returnsTo(state)),
  skipPressed({ failure, mode }) {
    if (failure === 'noWakeLight') return enter('wakeUpTime');
    return mode === 'onboarding' ? leave(report('skipped')) : leave();
  },
  backPressed: ({ step }) => (step === 'associating' ? NOTHING : enter('pluggingIn')),
  joined: onJoined,
};

const EVERYWHERE: SetUpRules = {
  attended: () => ({ set: { isAttended: true } }),
  unattended: () => ({ set: { isAttended: false } }),
  wifiProblemRead: () => ({ set: { wifiProblem: undefined } }),
  closed: ({ step }) => (step === 'done' ? NOTHING : enter('done')),
  progressRead: (_, { progress: { device, wakeUpTime } }) => ({
    set: { isTakenUp: true, known: device, wakeUpTime },
    effects: device && [{ type: 'noteSerialNumber', serialNumber: device.serialNumber }],
  }),
};

/**
 * Answers the state after an event, and the effects to run. If nothing has changed, it's the same
 * object.
 */
export function advance(before: SetUpState, event: SetUpEvent) {
  const rules = [before.failure ? FAILED : TABLE[before.step], EVERYWHERE];
  const { set = {}, effects } = findChange(rules, before, event) ?? NOTHING;
  const isNewAttempt = set.step !== undefined || (set.failure && !before.failure);
  const attempt = before.attempt + (isNewAttempt ? 1 : 0);
  return applyChange(before, { set: { ...set, attempt }, effects });
}
