import { createSliceReducer, type ActionHandlers, type ActionOf } from '#core/store';

import type { fitnessActionCreators } from './actions';
import {
  defaultDisplayOptions,
  type FitnessDisplayOptions,
  type FitnessDisplayOptionsChange,
} from './displayOptions';

export interface FitnessDomainState {
  readonly displayOptions: FitnessDisplayOptions;
  readonly debugDisplayOptions?: FitnessDisplayOptions;
}

const change = (
  options: FitnessDisplayOptions,
  changed: FitnessDisplayOptionsChange,
): FitnessDisplayOptions => ({
  fitnessActivityGraph: { ...options.fitnessActivityGraph, ...changed.fitnessActivityGraph },
  fitnessHeroMetricCards: { ...options.fitnessHeroMetricCards, ...changed.fitnessHeroMetricCards },
  fitnessPersonalizedCard: {
    ...options.fitnessPersonalizedCard,
    ...changed.fitnessPersonalizedCard,
  },
  fitnessNutritionContent: {
    ...options.fitnessNutritionContent,
    ...changed.fitnessNutritionContent,
  },
  fitnessPlan: { ...options.fitnessPlan, ...changed.fitnessPlan },
});

type FitnessActionCreators = typeof fitnessActionCreators;

const handlers: ActionHandlers<FitnessDomainState, ActionOf<FitnessActionCreators>> = {
  FITNESS_SET_DISPLAY_OPTIONS: (state, { payload }) => ({
    ...state,
    displayOptions: change(state.displayOptions, payload.displayOptions),
  }),
  FITNESS_SET_DEBUG_DISPLAY_OPTIONS: (state, { payload }) => ({
    ...state,
    debugDisplayOptions: change(
      state.debugDisplayOptions ?? defaultDisplayOptions,
      payload.debugDisplayOptions,
    ),
  }),
  FITNESS_CLEAR_DEBUG_DISPLAY_OPTIONS: ({ displayOptions }) => ({ displayOptions }),
};

export const { reducer: fitnessReducer, shouldHandleAction: shouldHandleFitnessAction } =
  createSliceReducer({ displayOptions: defaultDisplayOptions }, handlers);

declare module '#core/store' {
  interface DomainSlices {
    fitnessDomain: FitnessDomainState;
  }
  interface DomainActionCreators extends FitnessActionCreators {}
}
