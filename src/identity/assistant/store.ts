/*
 * Holds the assistant's slice of the store: an immutable record with two optional strings, and one
 * handler for each that replaces it. The action types come from the action creators through a
 * type-only import.
 */
import { Record, type RecordOf } from 'immutable';

import { createSliceReducer, type ActionHandlers, type ActionOf } from '#core/store';

import type { queloActionCreators } from './actions';

interface QueloFields {
  exampleAttributeA: string | undefined;
  exampleAttributeB: string | undefined;
}

export type QueloState = RecordOf<QueloFields>;

const createQueloState = Record<QueloFields>({
  exampleAttributeA: undefined,
  exampleAttributeB: undefined,
});

type QueloActionCreators = typeof queloActionCreators;

const handlers: ActionHandlers<QueloState, ActionOf<QueloActionCreators>> = {
  SET_QUELO_EXAMPLE_ATTRIBUTE_A: (state, { payload }) =>
    state.set('exampleAttributeA', payload.exampleAttributeA),

  SET_QUELO_EXAMPLE_ATTRIBUTE_B: (state, { payload }) =>
    state.set('exampleAttributeB', payload.exampleAttributeB),
};

/**
 * The manifest passes on both results, along with the field name queloDomain, which has to match
 * the key declared below.
 */
export const { reducer: queloReducer, shouldHandleAction } = createSliceReducer(
  createQueloState(),
  handlers,
);

declare module '#core/store' {
  interface DomainSlices {
    queloDomain: QueloState;
  }
  interface DomainActionCreators extends QueloActionCreators {}
}
