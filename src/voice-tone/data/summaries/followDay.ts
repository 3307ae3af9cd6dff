import { createPersonMemory } from '#platform/authentication';
import type { TimeWindow } from '#platform/relative-time';
import type { DataListener } from '#platform/silo';
import { createLogger, describeError } from '#platform/utilities';

import { serializeTimeWindow, type VbmDailySummary } from '../records';
import { getDailySummaryOfPhone } from '../sessions';
import { VbmSummaryDataSilo } from './VbmSummaryDataSilo';

const log = createLogger('DailySummaryData');

/** The last data that the screens got for each day. */
const lastTold = createPersonMemory(() => new Map<string, VbmDailySummary>());

interface DayView {
  /** Whether the screens already show the day: its figures, a spinner or an error. */
  isShown: () => boolean;
  showData: (summary: VbmDailySummary) => void;
  showLoading: (isLoading: boolean) => void;
  showError: (error: Error | undefined) => void;
}

/**
 * Shows a day as the phone knows it, then as the service answers, and again on each change. Call
 * the returned function to stop.
 */
export function followDay(timeWindow: TimeWindow, view: DayView): () => void {
  const day = serializeTimeWindow(timeWindow);
  const request = { timeWindow };
  let isStarting = true;
  let isLoading = false;
  /**
   * Increases when the service is asked or has answered, because the phone's answer may come later.
   */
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
      // The shown data may also come from a developer's menu. Only new data replaces it.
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
    // After this, no event would end the spinner.
    if (isLoading) view.showLoading(false);
  };
}
