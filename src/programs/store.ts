import { Record, type RecordOf } from 'immutable';

import { createSliceReducer, type ActionHandlers, type ActionOf } from '#core/store';

import type { labActionCreators } from './actions';

/** Without fields until this domain is built. */
type LabDomainState = RecordOf<object>;

const createLabDomainState = Record<object>({});

type LabActionCreators = typeof labActionCreators;

const handlers: ActionHandlers<LabDomainState, ActionOf<LabActionCreators>> = {
  CLEAR_LAB_DOMAIN_STATE: () => createLabDomainState(),
};

export const { reducer: labReducer, shouldHandleAction } = createSliceReducer(
  createLabDomainState(),
  handlers,
);

declare module '#core/store' {
  interface DomainSlices {
    labDomain: LabDomainState;
  }
  interface DomainActionCreators extends LabActionCreators {}
}
