// Rules for the steps from the list of networks to the device in the Wi-Fi.

import { NOTHING } from '#platform/machine';

import type { SetUpChange, SetUpRules } from '../flow/machine/SetUpEvent';
import type { ChosenNetwork, KnownDevice, SetUpState } from '../flow/machine/SetUpState';
import { all, associate, enter, fail, finish, report, run } from '../flow/machine/steps';
import { isSameNetwork, listNetworks } from './listNetworks';
import { OPEN } from './validatePassword';

/** Whether the device may have joined, without a report so far. */
export const mayBeInWifi = ({ known }: SetUpState) =>
  known?.isInWifi === 'asked' || known?.isInWifi === 'maybe';

export const noteWifi = (
  { known }: SetUpState,
  isInWifi: KnownDevice['isInWifi'],
): Pick<SetUpState, 'known'> => ({ known: known && { ...known, isInWifi } });

export function join(state: SetUpState, network: ChosenNetwork, shouldSave: boolean): SetUpChange {
  const isInWifi = state.known?.isInWifi === 'no' ? 'asked' : 'maybe';
  const set = { ...noteWifi(state, isInWifi), network, shouldSave, returnsTo: undefined };
  return enter('joining', set, report('joining'), { type: 'join', network, shouldSave });
}

const endRescan = (): SetUpChange => ({
  set: { isRescanning: false, wifiProblem: 'rescanFailed' },
});

export const networksRules = {
  networksReported(state, { configured, others }) {
    const { wifiProblem } = state;
    return {
      set: {
        ...listNetworks(state, configured, others),
        isRescanning: false,
        wifiProblem: wifiProblem === 'rescanFailed' ? undefined : wifiProblem,
      },
    };
  },
  rescanPressed(state) {
    const device = state.devices[state.selectedDevice];
    if (state.isRescanning || !device) return NOTHING;
    // If the connected device is chosen again, it looks for networks again.
    const set = { isRescanning: true, wifiProblem: undefined };
    return { set, effects: [{ type: 'connect', device }] };
  },
  stepFailed: endRescan,
  timedOut: endRescan,

  networkChosen(state, { network }) {
    const isOther = !state.network || !isSameNetwork(state.network, network);
    const needsNoPassword = network.isConfigured || network.keyManagement === OPEN;
    return all(
      isOther || needsNoPassword ? run({ type: 'forgetPassword' }) : NOTHING,
      network.isConfigured ? run(report('savedPasswordTaken')) : NOTHING,
      needsNoPassword && !network.isTypedByHand
        ? join(state, network, false)
        : enter('password', { network, shouldSave: !isOther && state.shouldSave }),
    );
  },
  backPressed: () => enter('pluggingIn'),
} satisfies SetUpRules;

export const passwordRules = {
  passwordEntered: (state, { network, shouldSave }) =>
    all(
      run(report('passwordGiven', shouldSave ? 'saved' : undefined)),
      join(state, network, shouldSave),
    ),
  backPressed: () => enter('networks'),
} satisfies SetUpRules;

export const joiningRules = {
  wifiFailed(state, { code }) {
    const isWrongPassword = code === 'WRONG_PASSWORD' && state.network?.keyManagement !== OPEN;
    const set = noteWifi(state, 'no');
    const failed = report('joiningFailed', code);
    return isWrongPassword
      ? enter('password', { ...set, wifiProblem: 'wrongPassword' }, failed)
      : enter('networks', { ...set, wifiProblem: 'networkUnavailable' }, failed);
  },
  stepFailed: (state) =>
    all(
      state.known?.isInWifi === 'asked' ? { set: noteWifi(state, 'no') } : NOTHING,
      fail('notJoined', report('joiningFailed')),
    ),
  timedOut: () => fail('notJoined', report('joiningFailed')),
  successSeen: finish,
} satisfies SetUpRules;

/**
 * Handles the report that the device has joined. It may come late, when the page has already given
 * up.
 */
export function onJoined(state: SetUpState): SetUpChange {
  if (!mayBeInWifi(state)) return NOTHING;
  const set = noteWifi(state, 'yes');
  return all(
    run(report('joined'), { type: 'forgetPassword' }),
    state.mode === 'onboarding' ? associate(set) : enter('joining', { ...set, hasSucceeded: true }),
  );
}
