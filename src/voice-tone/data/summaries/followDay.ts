import { createPersonMemory } from '#platform/authentication';
import type { TimeWindow } from '#platform/relative-time';
import type { DataListener } from '#platform/silo';
import { createLogger, describeError } from '#platform/utilities';

import { serializeTimeWindow, type VbmDailySummary } from '../records';
import { getDailySummaryOfPhone } from '../sessions';
import { VbmSummaryDataSilo } from './VbmSummaryDataSilo';

const log = createLogger('DailySummaryData');

/** What the screens were last told of each day. */
const lastTold = createPersonMemory(() => new Map<string, VbmDailySummary>());

interface DayView {
  /** Whether the screens show anything of the day: figures, that they are on their way, or an error. */
  isShown: () => boolean;
  showData: (summary: VbmDailySummary) => void;
  showLoading: (isLoading: boolean) => void;
  showError: (error: Error | undefined) => void;
}

/**
 * Shows a day first as the phone knows it, then as the service tells it, and again whenever that
 * changes, until the result is called.
 */
export function followDay(timeWindow: TimeWindow, view: DayView): () => void {
  const day = serializeTimeWindow(timeWindow);
  const request = { timeWindow };
  let isStarting = true;
  let isLoading = false;
  /** Another one once the service is asked or has answered: the phone's answer may come later. */
  let turn = 0;

  async function showWhatPhoneKnows() {
    const cached = VbmSummaryDataSilo.getCachedData(request);
    if (cached && !view.isShown()) view.showData(cached);
    const askedIn = turn;
    try {
      const known = await getDailySummaryOfPhone(timeWindow, cached);
      if (known && askedIn === turn) view.showData(known);
    } catch (error) {
      log.warn(`The phone doesn't tell ${day}: ${describeError(error)}`);
    }
  }

  const listen: DataListener<VbmDailySummary> = (_, state) => {
    isLoading = state.type === 'Loading';
    if (state.type === 'Loading') {
      turn += 1;
      void showWhatPhoneKnows();
      view.showLoading(true);
      return;
    }
    if (state.type === 'Success') {
      turn += 1;
      // What is shown may also come from a developer's menu. Only news takes its place.
      const isNews = lastTold.get().get(day) !== state.data;
      if (isStarting && !isNews && view.isShown()) return;
      lastTold.get().set(day, state.data);
      view.showData(state.data);
    }
    view.showError(state.type === 'Error' ? state.error : undefined);
    view.showLoading(false);
  };

  VbmSummaryDataSilo.addDataListener(request, listen);
  isStarting = false;

  return () => {
    turn += 1;
    VbmSummaryDataSilo.removeDataListener(request, listen);
    // Nobody would hear of its end.
    if (isLoading) view.showLoading(false);
  };
}
