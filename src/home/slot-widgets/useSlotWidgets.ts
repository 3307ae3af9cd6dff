import { DateTime } from 'luxon';
import { useCallback, useMemo, useRef, useState } from 'react';

import { usePersonChanges } from '#platform/authentication';
import { useAsyncLoader } from '#platform/loading';
import { recallWidgetComponents, stableStringify, type WidgetRequest } from '#presentation/client';

import { completeRequest, loadSlots, type LoadingOptions } from './loadSlots';
import { SlotWidgetMap } from './SlotWidgetMap';
import { SlotWidgets, type DrawingOptions, type RenderedSlot } from './SlotWidgets';

export const LoadingState = { Loading: 0, Complete: 1, Failed: 2 } as const;
export type LoadingState = (typeof LoadingState)[keyof typeof LoadingState];

export interface SlotWidgetsOptions extends LoadingOptions, DrawingOptions {
  /** Loads again when the request has changed. Requests are compared by their content. */
  reloadOnRequestChange?: boolean;
  /** Shows the last answer at once, even after a restart, until there is a newer one. */
  showsLastAnswer?: boolean;
}

interface SlotWidgetsResult {
  loadingState: LoadingState;
  /** Why the last load failed. */
  error?: Error;
  /** The widgets. Undefined until something has come. After a failure, the known ones stay. */
  slotWidgets?: SlotWidgets;
  reload: () => void;
  /** Loads again. The state and the error stay until there is an answer. */
  reloadWithoutSpinner: () => void;
}

interface Basis {
  /** What the slots were chosen for. */
  context: string;
  day: string;
}

interface Known extends Basis {
  slots: readonly RenderedSlot[];
}

type Tell = (change: (known: Known | undefined) => Known | undefined) => void;

/** Joins results. If there are two for one slot, the later one counts. */
function join(known: Known | undefined, come: readonly RenderedSlot[]): RenderedSlot[] {
  const slots = [...(known?.slots ?? []), ...come];
  return new SlotWidgetMap(slots.map((slot) => [slot, slot])).values();
}

/**
 * Follows a load. Each slot keeps its widgets until its new ones have come, and after a failure for
 * the same day.
 */
async function follow(
  deliveries: AsyncIterable<RenderedSlot[]>,
  basis: Basis,
  tell: Tell,
): Promise<void> {
  let come: RenderedSlot[] | undefined;
  try {
    for await (const slots of deliveries) {
      come = slots;
      tell((known) => ({ ...basis, ...known, slots: join(known, slots) }));
    }
  } catch (error) {
    const left = come && { ...basis, slots: come };
    tell((known) => (known?.day === basis.day ? known : left));
    throw error;
  }
  const all = { ...basis, slots: come ?? [] };
  tell(() => all);
}

const LOADING_STATES = {
  loading: LoadingState.Loading,
  success: LoadingState.Complete,
  error: LoadingState.Failed,
};

/**
 * Loads the server's widgets when the component is first shown, anew for another person, and again
 * after a failure, as `useAsyncLoader` does. During a reload each slot keeps its widgets until its
 * new ones have come, and if it fails, for the rest of the day.
 */
export function useSlotWidgets(
  request: WidgetRequest | undefined,
  options: SlotWidgetsOptions = {},
): SlotWidgetsResult {
  const { reloadOnRequestChange, pageContext } = options;
  const { shouldThrowRenderErrors, shouldLogImpressions } = options;
  const wish = reloadOnRequestChange ? request?.getPlacementsRequest : undefined;
  const question = stableStringify([request !== undefined, wish, pageContext]);
  // oxlint-disable-next-line react/exhaustive-deps -- Requests that say the same are the same.
  const asked = useMemo(() => ({ request, options }), [question]);

  // Widgets that were chosen for another context, such as another session, aren't shown meanwhile.
  const context = stableStringify([usePersonChanges(), wish?.requestContext, pageContext]);
  const [known, setKnown] = useState<Known>();
  const lastLoad = useRef(0);
  const recalledFor = useRef<object>(undefined);

  const load = useCallback(async () => {
    if (!asked.request) return;
    lastLoad.current += 1;
    const id = lastLoad.current;
    const basis = { context, day: DateTime.now().toISODate() };
    const tell: Tell = (change) => {
      if (id !== lastLoad.current) return;
      setKnown((before) => change(before?.context === context ? before : undefined));
    };

    const complete = await completeRequest(asked.request, asked.options);
    // A reload already has a newer answer than the stored one.
    if (asked.options.showsLastAnswer && recalledFor.current !== asked) {
      recalledFor.current = asked;
      const slots = await recallWidgetComponents(complete, asked.options);
      // A smaller request may have been answered earlier, and its newer slots win.
      const under = (newer: Known | undefined) => join({ ...basis, slots }, newer?.slots ?? []);
      if (slots.length > 0) tell((before) => ({ ...basis, ...before, slots: under(before) }));
    }
    await follow(loadSlots(complete, asked.options), basis, tell);
  }, [asked, context]);
  const { status, error, reload, reloadWithoutSpinner } = useAsyncLoader(load);

  const slots = request && known?.context === context ? known.slots : undefined;
  const slotWidgets = useMemo(
    () => slots && new SlotWidgets(slots, { shouldThrowRenderErrors, shouldLogImpressions }),
    [slots, shouldThrowRenderErrors, shouldLogImpressions],
  );

  const loadingState = request ? LOADING_STATES[status] : LoadingState.Complete;
  return { loadingState, error, slotWidgets, reload, reloadWithoutSpinner };
}
