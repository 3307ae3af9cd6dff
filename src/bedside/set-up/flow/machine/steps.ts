// The changes that several rows of the table share.

import type { Change, Effect, Milestone } from './SetUpEvent';
import type { SetUpFailure, SetUpState, SetUpStep } from './SetUpState';

export const NOTHING: Change = {};

export const run = (...effects: Effect[]): Change => ({ effects });

/** One after the other. */
export const all = (...changes: Change[]): Change => ({
  set: changes.reduce<Change['set']>((set, change) => ({ ...set, ...change.set }), {}),
  effects: changes.flatMap((change) => change.effects ?? []),
});

export const report = (milestone: Milestone, code?: string): Effect => ({
  type: 'report',
  milestone,
  code,
});

/** Also a step that begins again. */
export const enter = (
  step: SetUpStep,
  set: Partial<SetUpState> = {},
  ...effects: Effect[]
): Change => ({
  set: {
    hasSucceeded: false,
    failure: undefined,
    isPermissionMissing: false,
    isRescanning: false,
    wifiProblem: undefined,
    ...set,
    step,
  },
  effects,
});

export const fail = (failure: SetUpFailure, ...effects: Effect[]): Change => ({
  set: { failure, hasSucceeded: false, isRescanning: false },
  effects,
});

export const succeed = (set: Partial<SetUpState> = {}, ...effects: Effect[]): Change => ({
  set: { ...set, failure: undefined, hasSucceeded: true },
  effects,
});

/** The reason for another search, after which the set-up goes on where it was. */
export const returnsTo = (state: SetUpState): Pick<SetUpState, 'returnsTo'> => ({
  returnsTo: state.step === 'password' || state.step === 'joining' ? state.step : state.returnsTo,
});

export const beginSearch = (set: Partial<SetUpState> = {}): Change =>
  enter('searching', { ...set, devices: [], selectedDevice: 0 }, report('searching'), {
    type: 'search',
  });

export const associate = (set: Partial<SetUpState> = {}): Change =>
  enter('associating', set, { type: 'associate' });

export const finish = (): Change => enter('done', {}, { type: 'complete' });
export const leave = (...effects: Effect[]): Change =>
  enter('done', {}, ...effects, { type: 'leave' });

/** The device is in the Wi-Fi as far as anybody can tell, so no search would find it. */
export const goOnInWifi = ({ mode }: SetUpState): Change =>
  mode === 'onboarding' ? associate() : finish();
