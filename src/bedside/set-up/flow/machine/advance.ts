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
import type { Change, Effect, Rule, Rules, SetUpEvent, SetUpEventType } from './SetUpEvent';
import type { SetUpState, SetUpStep } from './SetUpState';
import {
  all,
  associate,
  beginSearch,
  enter,
  fail,
  finish,
  leave,
  NOTHING,
  report,
  returnsTo,
  run,
  succeed,
} from './steps';

/** What a stopped set-up has reached isn't asked for again. */
const toSearch = ({ known }: SetUpState) =>
  known?.isInWifi === 'yes' ? associate() : enter('bluetooth', {}, { type: 'checkBluetooth' });

/** While the phone looks for the device, or holds its connection. */
const withPhone = {
  setUpFailed: (_, { code }) =>
    fail(code === 'DEVICE_REFUSED' ? 'refused' : 'notConnected', report('connectionFailed', code)),
  stepFailed: (_, { failure }) => fail(failure, report('connectionFailed')),
  bluetoothMissed: (state) =>
    enter('bluetooth', { ...returnsTo(state), isPermissionMissing: true }),
  joined: onJoined,
} satisfies Rules;

const TABLE: Record<SetUpStep, Rules> = {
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
    // Its light has answered, so it's in the Wi-Fi even if nobody has heard it join.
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
  done: {},
};

/** Once a step has failed, whatever its step. */
const FAILED: Rules = {
  tryAgainPressed: (state) =>
    state.step === 'associating' ? associate() : beginSearch(returnsTo(state)),
  skipPressed({ failure, mode }) {
    if (failure === 'noWakeLight') return enter('wakeUpTime');
    return mode === 'onboarding' ? leave(report('skipped')) : leave();
  },
  backPressed: ({ step }) => (step === 'associating' ? NOTHING : enter('pluggingIn')),
  joined: onJoined,
};

const EVERYWHERE: Rules = {
  wifiProblemRead: () => ({ set: { wifiProblem: undefined } }),
  closed: ({ step }) => (step === 'done' ? NOTHING : enter('done')),
  progressRead: (_, { progress: { device, wakeUpTime } }) => ({
    set: { isTakenUp: true, known: device, wakeUpTime },
    effects: device && [{ type: 'noteSerialNumber', serialNumber: device.serialNumber }],
  }),
};

function findChange<Type extends SetUpEventType>(
  state: SetUpState,
  event: SetUpEvent<Type>,
): Change {
  const rules: Rules = state.failure ? FAILED : TABLE[state.step];
  const rule: Rule<Type> | undefined = rules[event.type] ?? EVERYWHERE[event.type];
  return rule?.(state, event) ?? NOTHING;
}

function changesAnything(state: SetUpState, set: Partial<SetUpState>): boolean {
  const next = { ...state, ...set };
  return Object.keys(next).some((field) => Reflect.get(next, field) !== Reflect.get(state, field));
}

/** The state after an event, and what is to be done. It's the same object if the event changes nothing. */
export function advance(
  before: SetUpState,
  event: SetUpEvent,
): { state: SetUpState; effects: readonly Effect[] } {
  const { set = {}, effects = [] } = findChange(before, event);
  const isNewAttempt = set.step !== undefined || (set.failure && !before.failure);
  if (isNewAttempt) {
    return { state: { ...before, ...set, attempt: before.attempt + 1 }, effects };
  }
  return { state: changesAnything(before, set) ? { ...before, ...set } : before, effects };
}
