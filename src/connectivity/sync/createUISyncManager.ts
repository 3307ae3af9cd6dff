/*
 * Joins the machine's transitions, the update of the published state, the effects and the first
 * state into the creator of the sync's manager.
 */
import { performEffect } from './effects/performEffect';
import { advance } from './machine/advance';
import { updateUISyncState } from './machine/IsSyncingHandler';
import { initialSyncState } from './machine/SyncState';
import { getStateManagerCreator } from './runtime/getStateManagerCreator';

export const createUISyncManager = getStateManagerCreator(
  advance,
  updateUISyncState,
  performEffect,
  initialSyncState,
);
