/*
 * Tracks signing in and out in the `authentication` part of the common slice. The handlers go
 * through `change`, which merges the given fields into the record and keeps the rest. The order of
 * the steps isn't checked here: an action applies whatever the status before was.
 */
import type { CommonHandlers } from './CommonHandlers';
import {
  createCommonInitState,
  type AuthenticationFields,
  type CommonInitState,
} from './CommonInitState';

export function commonAuthSetIsLoggingIn() {
  return { type: 'COMMON_AUTH_SET_IS_LOGGING_IN' } as const;
}

export function commonAuthSetIsLoggingOut() {
  return { type: 'COMMON_AUTH_SET_IS_LOGGING_OUT' } as const;
}

export function commonAuthSetLoggedIn() {
  return { type: 'COMMON_AUTH_SET_LOGGED_IN' } as const;
}

export function commonAuthSetLogInError(error: unknown) {
  // The payload is the error itself, not an object around it, so the handler has to name the
  // field.
  return { type: 'COMMON_AUTH_SET_LOG_IN_ERROR', payload: error, error: true } as const;
}

/** Resets the whole common slice: band, staged profile, toggles and modal too. */
export function commonAuthSetLoggedOut() {
  return { type: 'COMMON_AUTH_SET_LOGGED_OUT' } as const;
}

export function commonAuthSetFeatureStage(featureStage: string) {
  return { type: 'COMMON_AUTH_SET_FEATURE_STAGE', payload: { featureStage } } as const;
}

export const commonAuthActionCreators = {
  commonAuthSetIsLoggingIn,
  commonAuthSetIsLoggingOut,
  commonAuthSetLoggedIn,
  commonAuthSetLogInError,
  commonAuthSetLoggedOut,
  commonAuthSetFeatureStage,
};

function change(state: CommonInitState, fields: Partial<AuthenticationFields>): CommonInitState {
  return state.set('authentication', state.authentication.merge(fields));
}

export const authenticationReducer: CommonHandlers<typeof commonAuthActionCreators> = {
  COMMON_AUTH_SET_IS_LOGGING_IN: (state) =>
    change(state, { logInStatus: 'IS_LOGGING_IN', logInError: undefined }),

  COMMON_AUTH_SET_IS_LOGGING_OUT: (state) => change(state, { logInStatus: 'IS_LOGGING_OUT' }),

  COMMON_AUTH_SET_LOGGED_IN: (state) =>
    change(state, { logInStatus: 'LOGGED_IN', logInError: undefined }),

  COMMON_AUTH_SET_LOG_IN_ERROR: (state, { payload }) =>
    change(state, { logInStatus: 'LOG_IN_ERROR', logInError: payload }),

  // Ignores the old state and starts from a fresh slice, so a part that is added to the slice
  // later is also forgotten without a change here. The status ends as 'LOGGED_OUT', not as the
  // default 'UNKNOWN'.
  COMMON_AUTH_SET_LOGGED_OUT: () => change(createCommonInitState(), { logInStatus: 'LOGGED_OUT' }),

  COMMON_AUTH_SET_FEATURE_STAGE: (state, { payload }) => change(state, payload),
};
