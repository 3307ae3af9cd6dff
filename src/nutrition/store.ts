import { Record, type RecordOf } from 'immutable';

import { createSliceReducer, type ActionHandlers, type ActionOf } from '#core/store';

import type { myTeamActionCreators } from './actions';

interface MyTeamFields {
  exampleAttributeA: unknown;
  exampleAttributeB: unknown;
}

/** State that nutrition itself doesn't read: its pages hold what they show. */
type MyTeamState = RecordOf<MyTeamFields>;

const createMyTeamState = Record<MyTeamFields>({
  exampleAttributeA: undefined,
  exampleAttributeB: undefined,
});

type MyTeamActionCreators = typeof myTeamActionCreators;

const handlers: ActionHandlers<MyTeamState, ActionOf<MyTeamActionCreators>> = {
  SET_MY_TEAM_EXAMPLE_ATTRIBUTE_A: (state, { payload }) =>
    state.set('exampleAttributeA', payload.exampleAttributeA),
  SET_MY_TEAM_EXAMPLE_ATTRIBUTE_B: (state, { payload }) =>
    state.set('exampleAttributeB', payload.exampleAttributeB),
};

export const { reducer: myTeamReducer, shouldHandleAction } = createSliceReducer(
  createMyTeamState(),
  handlers,
);

declare module '#core/store' {
  interface DomainSlices {
    nutritionDomain: MyTeamState;
  }
  interface DomainActionCreators extends MyTeamActionCreators {}
}
