/*
 * Joins the groups of the common slice into one descriptor: their creators become one map and
 * their handlers one table, from which the reducer and `shouldHandleAction` are made. The root
 * reducer asks `shouldHandleAction` first, so actions of other domains don't reach
 * `commonReducer`. `commonInit` must come before the other common actions, as the slice doesn't
 * exist until then.
 */
import type { DomainAction, StoreDescriptor } from '#core/manifest';

import { createSliceReducer, type ActionOf } from '../createSliceReducer';
import { accessoryReducer, commonAccessoryActionCreators } from './accessory';
import { authenticationReducer, commonAuthActionCreators } from './authentication';
import {
  bandNotificationsActionCreators,
  bandNotificationSettingsReducer,
} from './bandNotificationSettings';
import type { CommonHandlers } from './CommonHandlers';
import { createCommonInitState, type CommonInitState } from './CommonInitState';
import { fullPageModalActionCreator, fullPageModalReducer } from './fullPageModal';
import {
  notificationSettingsActionCreators,
  notificationSettingsReducer,
} from './notificationSettings';
import { commonStagedOobeActionCreators, stagedOobeReducer } from './stagedOobe';
import { commonTELVOActionCreators, telvoReducer } from './telvo';

/** Creates the slice. An existing one stays as it is. */
export function commonInit() {
  return { type: 'COMMON_INIT' } as const;
}

const commonInitActionCreators = { commonInit };

/**
 * Names and action types must differ between the groups: in this map and in `handlers`, a later
 * entry would silently replace an earlier one.
 */
const commonActionCreators = {
  ...commonInitActionCreators,
  ...commonAuthActionCreators,
  ...commonStagedOobeActionCreators,
  ...commonAccessoryActionCreators,
  ...commonTELVOActionCreators,
  ...notificationSettingsActionCreators,
  ...bandNotificationsActionCreators,
  ...fullPageModalActionCreator,
};

export type CommonActionCreators = typeof commonActionCreators;

const handlers: CommonHandlers<CommonActionCreators> = {
  // Changes nothing, but has to be here: without an entry, `shouldHandleAction` would refuse
  // COMMON_INIT and the slice would not be created. At the first dispatch `state` is the initial
  // slice, later the current one.
  COMMON_INIT: (state) => state,
  ...authenticationReducer,
  ...stagedOobeReducer,
  ...accessoryReducer,
  ...telvoReducer,
  ...notificationSettingsReducer,
  ...bandNotificationSettingsReducer,
  ...fullPageModalReducer,
};

const { reducer, shouldHandleAction } = createSliceReducer<
  CommonInitState,
  ActionOf<CommonActionCreators>
>(createCommonInitState(), handlers);

function commonReducer(slice: CommonInitState | undefined, action: DomainAction): CommonInitState {
  // The inner reducer would start from the initial slice with any action it accepts. With this
  // check, an early action throws instead of quietly creating the slice.
  if (!slice && action.type !== 'COMMON_INIT') {
    throw new Error(`${action.type} was dispatched before COMMON_INIT.`);
  }
  return reducer(slice, action);
}

/** Describes the common slice in the store registry, like a manifest without name and hooks. */
export const commonManifestStore = {
  store: {
    domainFieldName: 'common',
    reducer: commonReducer,
    shouldHandleAction,
    actionCreators: commonActionCreators,
  } satisfies StoreDescriptor<CommonInitState>,
};
