import type { DomainAction } from '#core/manifest';

import type { ActionHandlers, ActionOf } from '../createSliceReducer';
import type { CommonInitState } from './CommonInitState';

/** The handlers for one group of the common slice's actions. */
export type CommonHandlers<Creators extends Record<string, (...args: never[]) => DomainAction>> =
  ActionHandlers<CommonInitState, ActionOf<Creators>>;
