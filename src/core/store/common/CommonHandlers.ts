import type { DomainAction } from '#core/manifest';

import type { ActionHandlers, ActionOf } from '../createSliceReducer';
import type { CommonInitState } from './CommonInitState';

/** The rows of the common slice's table that serve one group of action creators. */
export type CommonHandlers<Creators extends Record<string, (...args: never[]) => DomainAction>> =
  ActionHandlers<CommonInitState, ActionOf<Creators>>;
