import { Record, type RecordOf } from 'immutable';

import { createSliceReducer, type ActionHandlers, type ActionOf } from '#core/store';

import type { ulvetActionCreators } from './actions';

interface UlvetFields {
  exampleAttributeA: string | undefined;
  exampleAttributeB: string | undefined;
}

export type UlvetState = RecordOf<UlvetFields>;

const createUlvetState = Record<UlvetFields>({
  exampleAttributeA: undefined,
  exampleAttributeB: undefined,
});

type UlvetActionCreators = typeof ulvetActionCreators;

const handlers: ActionHandlers<UlvetState, ActionOf<UlvetActionCreators>> = {
  SET_ULVET_EXAMPLE_ATTRIBUTE_A: (state, { payload }) =>
    state.set('exampleAttributeA', payload.exampleAttributeA),

  SET_ULVET_EXAMPLE_ATTRIBUTE_B: (state, { payload }) =>
    state.set('exampleAttributeB', payload.exampleAttributeB),
};

export const { reducer: ulvetReducer, shouldHandleAction } = createSliceReducer(
  createUlvetState(),
  handlers,
);

declare module '#core/store' {
  interface DomainSlices {
    ulvetDomain: UlvetState;
  }
  interface DomainActionCreators extends UlvetActionCreators {}
}
