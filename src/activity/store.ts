import { Record, type RecordOf } from 'immutable';

import { createSliceReducer, type ActionHandlers, type ActionOf } from '#core/store';

import type { activityDomainActionCreators } from './actions';

/** Activity's slice. Its figures aren't here, but in the silos of `#activity/data`. */
interface ActivityFields {
  exampleAttributeA: string | undefined;
  exampleAttributeB: string | undefined;
}

export type ActivityState = RecordOf<ActivityFields>;

const createActivityState = Record<ActivityFields>({
  exampleAttributeA: undefined,
  exampleAttributeB: undefined,
});

type ActivityActionCreators = typeof activityDomainActionCreators;

const handlers: ActionHandlers<ActivityState, ActionOf<ActivityActionCreators>> = {
  SET_MY_TEAM_EXAMPLE_ATTRIBUTE_A: (state, { payload }) =>
    state.set('exampleAttributeA', payload.exampleAttributeA),

  SET_MY_TEAM_EXAMPLE_ATTRIBUTE_B: (state, { payload }) =>
    state.set('exampleAttributeB', payload.exampleAttributeB),
};

export const { reducer: activityDomainReducer, shouldHandleAction } = createSliceReducer(
  createActivityState(),
  handlers,
);

declare module '#core/store' {
  interface DomainSlices {
    activityDomain: ActivityState;
  }
  interface DomainActionCreators extends ActivityActionCreators {}
}
