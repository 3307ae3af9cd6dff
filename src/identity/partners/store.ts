import { Record, type RecordOf } from 'immutable';

import { createSliceReducer, type ActionHandlers, type ActionOf } from '#core/store';

import type { saffoActionCreators } from './actions';

interface SaffoFields {
  exampleAttributeA: string | undefined;
  exampleAttributeB: string | undefined;
}

type SaffoState = RecordOf<SaffoFields>;

const createSaffoState = Record<SaffoFields>({
  exampleAttributeA: undefined,
  exampleAttributeB: undefined,
});

type SaffoActionCreators = typeof saffoActionCreators;

const handlers: ActionHandlers<SaffoState, ActionOf<SaffoActionCreators>> = {
  SET_SAFFO_EXAMPLE_ATTRIBUTE_A: (state, { payload }) =>
    state.set('exampleAttributeA', payload.exampleAttributeA),

  SET_SAFFO_EXAMPLE_ATTRIBUTE_B: (state, { payload }) =>
    state.set('exampleAttributeB', payload.exampleAttributeB),
};

export const { reducer: saffoReducer, shouldHandleAction } = createSliceReducer(
  createSaffoState(),
  handlers,
);

declare module '#core/store' {
  interface DomainSlices {
    saffoDomain: SaffoState;
  }
  interface DomainActionCreators extends SaffoActionCreators {}
}
