import { Record, type RecordOf } from 'immutable';

import { createSliceReducer, type ActionHandlers, type ActionOf } from '#core/store';

import type { gryphActionCreators } from './actions';

interface GryphFields {
  exampleAttributeA: string | undefined;
  exampleAttributeB: string | undefined;
}

export type GryphState = RecordOf<GryphFields>;

const createGryphState = Record<GryphFields>({
  exampleAttributeA: undefined,
  exampleAttributeB: undefined,
});

type GryphActionCreators = typeof gryphActionCreators;

const handlers: ActionHandlers<GryphState, ActionOf<GryphActionCreators>> = {
  SET_GRYPH_EXAMPLE_ATTRIBUTE_A: (state, { payload }) =>
    state.set('exampleAttributeA', payload.exampleAttributeA),

  SET_GRYPH_EXAMPLE_ATTRIBUTE_B: (state, { payload }) =>
    state.set('exampleAttributeB', payload.exampleAttributeB),
};

export const { reducer: gryphReducer, shouldHandleAction } = createSliceReducer(
  createGryphState(),
  handlers,
);

declare module '#core/store' {
  interface DomainSlices {
    gryphDomain: GryphState;
  }
  interface DomainActionCreators extends GryphActionCreators {}
}
