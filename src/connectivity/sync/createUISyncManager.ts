import { performEffect } from './effects/performEffect';
import { decideEffects } from './machine/decideEffects';
import { updateUISyncState } from './machine/IsSyncingHandler';
import { initialSyncState } from './machine/SyncState';
import { updateState } from './machine/updateState';
import { getStateManagerCreator } from './runtime/getStateManagerCreator';

export const createUISyncManager = getStateManagerCreator(
  updateState,
  updateUISyncState,
  decideEffects,
  performEffect,
  initialSyncState,
);
