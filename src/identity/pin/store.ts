/*
 * Holds the domain's part of the store, a record of two optional strings that start as undefined.
 * The initial state and the handlers go into createSliceReducer, which gives the reducer and the
 * shouldHandleAction check that the manifest registers.
 */
import { Record, type RecordOf } from 'immutable';

import { createSliceReducer, type ActionHandlers, type ActionOf } from '#core/store';

import type { rivuzeIdentityActionCreators } from './actions';

interface RivuzeIdentityFields {
  exampleAttributeA: string | undefined;
  exampleAttributeB: string | undefined;
}

export type RivuzeIdentityState = RecordOf<RivuzeIdentityFields>;

const createRivuzeIdentityState = Record<RivuzeIdentityFields>({
  exampleAttributeA: undefined,
  exampleAttributeB: undefined,
});

type RivuzeIdentityActionCreators = typeof rivuzeIdentityActionCreators;

/**
 * The record is immutable, so set returns a new state and leaves the old one unchanged.
 */
const handlers: ActionHandlers<RivuzeIdentityState, ActionOf<RivuzeIdentityActionCreators>> = {
  SET_RIVUZE_IDENTITY_EXAMPLE_ATTRIBUTE_A: (state, { payload }) =>
    state.set('exampleAttributeA', payload.exampleAttributeA),

  SET_RIVUZE_IDENTITY_EXAMPLE_ATTRIBUTE_B: (state, { payload }) =>
    state.set('exampleAttributeB', payload.exampleAttributeB),
};

export const { reducer: rivuzeIdentityReducer, shouldHandleAction } = createSliceReducer(
  createRivuzeIdentityState(),
  handlers,
);

/**
 * The manifest's domainFieldName repeats this field's name, so the two have to change together.
 */
declare module '#core/store' {
  interface DomainSlices {
    rivuzeIdentityDomain: RivuzeIdentityState;
  }
  interface DomainActionCreators extends RivuzeIdentityActionCreators {}
}
