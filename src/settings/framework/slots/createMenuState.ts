import { BehaviorSubject } from 'rxjs';

import { describeError } from '#platform/utilities';

import { log } from '../log';
import { requestForOneSlot, type SlotPlacement } from '../placements/Placement';
import { SettingsManager } from '../SettingsManager';

interface SlotState {
  placement: BehaviorSubject<SlotPlacement | undefined>;
  /** The number of the request that has brought the placement. */
  pull: number;
}

export type MenuState = ReturnType<typeof createMenuState>;

async function requestPlacementForSlot(pageId: string, slotName: string) {
  const request = requestForOneSlot({ pageId, slotName });
  return (await SettingsManager.getInstance().getPlacements(request)).at(0);
}

/** Stores the latest placement of each slot of a page. */
export function createMenuState(pageId: string) {
  const slots = new Map<string, SlotState>();
  let pulls = 0;

  function stateOf(slotName: string): SlotState {
    const state = slots.get(slotName) ?? {
      placement: new BehaviorSubject<SlotPlacement | undefined>(undefined),
      pull: 0,
    };
    slots.set(slotName, state);
    return state;
  }

  /** Loads a slot's placement. If requests overlap, the result of the latest one is used. */
  async function pullLatestPlacementFromSettingsManager(slotName: string): Promise<void> {
    const state = stateOf(slotName);
    const pull = ++pulls;
    try {
      const placement = await requestPlacementForSlot(pageId, slotName);
      if (pull < state.pull) return;
      state.pull = pull;
      state.placement.next(placement);
    } catch (error) {
      log.error(`"${pageId}"@"${slotName}" stays as it is: ${describeError(error)}`);
    }
  }

  return {
    pageId,
    placementOf: (slotName: string) => stateOf(slotName).placement,
    pullLatestPlacementFromSettingsManager,
  };
}
