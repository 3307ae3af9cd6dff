import { simulatedState } from '#simulator/state';

import type { SimulatedSlot, SimulatedWidget } from './SimulatedSlot';
import { postWorkoutControls } from './slots/postWorkoutSummary';
import { slots } from './slots/slots';

type PlacedSlot = Omit<SimulatedSlot, 'widgets'> & { widgets: readonly SimulatedWidget[] };

const placed = simulatedState<PlacedSlot[]>('cloud.presentation.placed', () => []);

/** All slots. One that was placed by hand replaces the one of the same name. */
export function currentSlots(): SimulatedSlot[] {
  const byHand = placed.get().map((slot) => ({ ...slot, widgets: () => slot.widgets }));
  const byName = [...slots, ...byHand].map(
    (slot) => [`${slot.pageId}/${slot.slotName}`, slot] as const,
  );
  return [...new Map(byName).values()];
}

export const simulatedPresentation = {
  /** Fills a slot for everybody. The application's own records will do as widgets. */
  place(slot: Omit<PlacedSlot, 'widgets'>, widgets: readonly object[]): void {
    const asSent: SimulatedWidget[] = JSON.parse(JSON.stringify(widgets));
    placed.update((earlier) => [...earlier, { ...slot, widgets: asSent }]);
  },

  ...postWorkoutControls,
};
