/*
 * Builds the reducer for the insights state, an Immutable record with two optional texts. Each
 * handler answers one action type by copying one field of the payload into the record.
 */
import { Record, type RecordOf } from 'immutable';

import { createSliceReducer, type ActionHandlers, type ActionOf } from '#core/store';

import type { insightsActionCreators } from './actions';

interface InsightsFields {
  exampleAttributeA: string | undefined;
  exampleAttributeB: string | undefined;
}

type InsightsState = RecordOf<InsightsFields>;

/**
 * A record ignores keys without a default, so a new field is needed here too.
 */
const createInsightsState = Record<InsightsFields>({
  exampleAttributeA: undefined,
  exampleAttributeB: undefined,
});

type InsightsActionCreators = typeof insightsActionCreators;

/**
 * `set` leaves the old record untouched and returns the changed one.
 */
const handlers: ActionHandlers<InsightsState, ActionOf<InsightsActionCreators>> = {
  SET_INSIGHTS_EXAMPLE_ATTRIBUTE_A: (state, { payload }) =>
    state.set('exampleAttributeA', payload.exampleAttributeA),

  SET_INSIGHTS_EXAMPLE_ATTRIBUTE_B: (state, { payload }) =>
    state.set('exampleAttributeB', payload.exampleAttributeB),
};

export const { reducer: insightsReducer, shouldHandleAction: insightsShouldHandleAction } =
  createSliceReducer(createInsightsState(), handlers);
