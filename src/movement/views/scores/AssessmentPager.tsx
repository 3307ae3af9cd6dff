import { useEffect, useRef, useState } from 'react';

import { dispatch, getActionCreators, getState } from '#core/store';
import { braskMetrics } from '#movement/for-workouts';
import { RivuzeDatePager } from '#ui/calendar';
import { isoToFormattedDate } from '#ui/strings';

import { log } from '../../base/log';
import { showNetworkErrorToast } from '../../base/toasts';
import { braskAnalyticsEventLogger } from '../../services/analytics';
import { braskLocalization } from '../../strings';
import { useShownAssessment } from './useShownAssessment';

const storedResults = () =>
  getState().braskDomain?.sessionDataResultsState.sessionDataResults ?? [];

export interface AssessmentPagerProps {
  /** The latency timer of a change. */
  timer: 'domain_page_assessment_change' | 'results_page_assessment_change';
  /** `fetchOlderSessionsPageIfNeeded` of the history. */
  fetchOlder: () => Promise<void>;
  /** While the shown one has to stay. */
  disabled?: boolean;
}

function usePaging({ timer, fetchOlder }: AssessmentPagerProps) {
  const { results = [], selected } = useShownAssessment();
  const [isWaiting, setIsWaiting] = useState(false);
  /** The history may go on behind the last one that is known. */
  const [hasFailed, setHasFailed] = useState(false);
  /** An older choice that still waits for the network doesn't undo it. */
  const latestChoice = useRef<object>(undefined);
  useEffect(() => () => void (latestChoice.current = undefined), []);

  async function fetchMore(): Promise<void> {
    setIsWaiting(true);
    try {
      await fetchOlder();
      setHasFailed(false);
    } catch {
      showNetworkErrorToast();
      setHasFailed(true);
    } finally {
      setIsWaiting(false);
    }
  }

  async function select(index: number): Promise<void> {
    const choice = {};
    latestChoice.current = choice;
    braskMetrics.clearLatencyStartEvent(timer);
    braskMetrics.startLatencyTimer(timer);

    const known = results[index];
    // With the one before it, each score shows how it has changed.
    if (index + 1 >= results.length) {
      log.debug(`checking prefetch status: index=${index} length=${results.length}`);
      await fetchMore();
      if (latestChoice.current !== choice) return;
    }
    // By now the list may be another person's, or empty.
    const chosen = known
      ? storedResults().find(({ id }) => id === known.id)
      : storedResults()[index];
    if (!chosen) return;

    log.info(
      `updating selectedSessionDataResult: index=${index} id=${chosen.id} length=${results.length}`,
    );
    braskAnalyticsEventLogger.logAnalyticsEvent('brask_assessment_results_paged', {
      sessionIndex: String(index),
      sessionDate: chosen.startTime,
    });
    dispatch(getActionCreators().setSelectedSessionDataResult(chosen));
    braskMetrics.stopTimerAndRecordForegroundOnlyLatency(timer);
  }

  // The selected one may have left the list.
  const startTime = selected?.startTime ?? '';
  const newer = results.findLastIndex((result) => result.startTime > startTime);
  const older = results.findIndex((result) => result.startTime < startTime);

  return {
    selected,
    isWaiting,
    selectNewer: selected && newer >= 0 ? () => void select(newer) : undefined,
    selectOlder:
      selected && (older >= 0 || hasFailed)
        ? () => void select(older >= 0 ? older : results.length)
        : undefined,
  };
}

/** Which assessment is shown, and the way to its neighbours. */
export function AssessmentPager({ disabled = false, ...history }: AssessmentPagerProps) {
  const { selected, isWaiting, selectNewer, selectOlder } = usePaging(history);

  return (
    <RivuzeDatePager
      date={selected && isoToFormattedDate(selected.dayString, 'd')}
      isWaiting={isWaiting}
      previousLabel={braskLocalization.getString('movement_previous_assessment')}
      onPressPrevious={disabled || isWaiting ? undefined : selectOlder}
      nextLabel={braskLocalization.getString('movement_next_assessment')}
      onPressNext={disabled ? undefined : selectNewer}
    />
  );
}
