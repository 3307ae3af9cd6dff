import { useCallback, useEffect, useEffectEvent, useMemo, useState } from 'react';

import { subscribeToPersonChange } from '#platform/authentication';
import { onInternetReachable, toError } from '#platform/utilities';
import { stableStringify, type WidgetRequest } from '#presentation/client';

import { loadSlots, type LoadingOptions } from './loadSlots';
import { SlotWidgets, type DrawingOptions, type RenderedSlot } from './SlotWidgets';

export const LoadingState = { Loading: 0, Complete: 1, Failed: 2 } as const;
export type LoadingState = (typeof LoadingState)[keyof typeof LoadingState];

export interface SlotWidgetsOptions extends LoadingOptions, DrawingOptions {
  /** Requests are compared by what they say, so one may be written anew at each draw. */
  reloadOnRequestChange?: boolean;
}

interface SlotWidgetsResult {
  loadingState: LoadingState;
  /** Why the last load failed. */
  error?: Error;
  /** Absent until something has come. After a failure it holds what was known. */
  slotWidgets?: SlotWidgets;
  reload: () => void;
}

interface Progress {
  /** The load that this tells of. */
  loadId: string;
  /** The request context that the slots were chosen for. */
  context: string;
  loadingState: LoadingState;
  error?: Error;
  slots?: readonly RenderedSlot[];
}

/** What was chosen for another context, such as another session, doesn't stand in meanwhile. */
function begin(loadId: string, request: WidgetRequest, earlier?: Progress): Progress {
  const context = stableStringify(request.getPlacementsRequest.requestContext);
  const slots = context === earlier?.context ? earlier.slots : undefined;
  return { loadId, context, loadingState: LoadingState.Loading, slots };
}

/** Tells how the load gets on, until the returned function is called. */
function follow(
  deliveries: AsyncIterable<RenderedSlot[]>,
  start: Progress,
  onProgress: (progress: Progress) => void,
): () => void {
  let isWanted = true;
  let latest = start;

  function tell(change: Partial<Progress>) {
    latest = { ...latest, ...change };
    if (isWanted) onProgress(latest);
  }

  async function run() {
    let come: RenderedSlot[] = [];
    for await (come of deliveries) {
      // Of two results for one slot, the later counts.
      tell({ slots: start.slots ? [...start.slots, ...come] : come });
    }
    tell({ loadingState: LoadingState.Complete, slots: come });
  }

  run().catch((error: unknown) =>
    tell({ loadingState: LoadingState.Failed, error: toError(error) }),
  );
  return () => {
    isWanted = false;
  };
}

/**
 * Loads the server's widgets when the component is first shown, anew for another person, and again
 * when the network comes back before all is there. During a reload each slot keeps its widgets until
 * its new ones have come.
 */
export function useSlotWidgets(
  request: WidgetRequest | undefined,
  options: SlotWidgetsOptions = {},
): SlotWidgetsResult {
  const { reloadOnRequestChange, shouldThrowRenderErrors, shouldLogImpressions } = options;
  const [told, setTold] = useState<Progress>();
  const [round, setRound] = useState(0);
  const reload = useCallback(() => setRound((earlier) => earlier + 1), []);

  const wish = reloadOnRequestChange && request?.getPlacementsRequest;
  const loadId = stableStringify([round, request !== undefined, wish]);
  const progress = request && (told?.loadId === loadId ? told : begin(loadId, request, told));

  const load = useEffectEvent(
    (id: string) =>
      request && follow(loadSlots(request, options), begin(id, request, told), setTold),
  );

  useEffect(() => {
    const stopLoad = load(loadId);
    const stopFollowingPerson = subscribeToPersonChange(() => {
      stopLoad?.();
      setTold(undefined);
      reload();
    });

    return () => {
      stopLoad?.();
      stopFollowingPerson();
    };
  }, [loadId, reload]);

  const loadingState = progress?.loadingState ?? LoadingState.Complete;
  const onNetworkBack = useEffectEvent(() => {
    if (loadingState !== LoadingState.Complete) reload();
  });
  useEffect(() => onInternetReachable(() => onNetworkBack()), []);

  const slots = progress?.slots;
  const slotWidgets = useMemo(
    () => slots && new SlotWidgets(slots, { shouldThrowRenderErrors, shouldLogImpressions }),
    [slots, shouldThrowRenderErrors, shouldLogImpressions],
  );

  return { loadingState, error: progress?.error, slotWidgets, reload };
}
