// Changes that several rules share.

import { createWords } from '#platform/machine';

import type { Effect, Milestone, SetUpChange } from './SetUpEvent';
import type { SetUpFailure, SetUpState, SetUpStep } from './SetUpState';

export const { run, all } = createWords<SetUpState, Effect>();

export const report = (milestone: Milestone, code?: string): Effect => ({
  type: 'report',
  milestone,
  code,
});

/** Enters a step, even if it's the same one again. */
export const enter = (
  step: SetUpStep,
  set: Partial<SetUpState> = {},
  ...effects: Effect[]
): SetUpChange => ({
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

export const fail = (failure: SetUpFailure, ...effects: Effect[]): SetUpChange => ({
  set: { failure, hasSucceeded: false, isRescanning: false },
  effects,
});

export const succeed = (set: Partial<SetUpState> = {}, ...effects: Effect[]): SetUpChange => ({
  set: { ...set, failure: undefined, hasSucceeded: true },
  effects,
});

/** The step to return to after another search. */
export const returnsTo = (state: SetUpState): Pick<SetUpState, 'returnsTo'> => ({
  returnsTo: state.step === 'password' || state.step === 'joining' ? state.step : state.returnsTo,
});

export const beginSearch = (set: Partial<SetUpState> = {}): SetUpChange =>
  enter('searching', { ...set, devices: [], selectedDevice: 0 }, report('searching'), {
    type: 'search',
  });

export const associate = (set: Partial<SetUpState> = {}): SetUpChange =>
  enter('associating', set, { type: 'associate' });

export const finish = (): SetUpChange => enter('done', {}, { type: 'complete' });
export const leave = (...effects: Effect[]): SetUpChange =>
  enter('done', {}, ...effects, { type: 'leave' });

/** Continues with a device that is probably in the Wi-Fi, so that no search would find it. */
export const goOnInWifi = ({ mode }: SetUpState): SetUpChange =>
  mode === 'onboarding' ? associate() : finish();
