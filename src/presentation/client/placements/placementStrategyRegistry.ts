/*
 * Holds the registered strategies for the whole module and finds those of a slot; a new
 * `initialize` replaces the earlier list.
 */
import { isSameSlot, type Slot } from '../Slot';
import type { ClientPlacementStrategy } from './ClientPlacementStrategy';

let strategies: readonly ClientPlacementStrategy[] = [];

export const placementStrategyRegistry = {
  initialize(all: readonly ClientPlacementStrategy[]): void {
    strategies = all;
  },

  getStrategiesForSlot: (slot: Slot): ClientPlacementStrategy[] =>
    strategies.filter((strategy) => isSameSlot(strategy, slot)),
};
