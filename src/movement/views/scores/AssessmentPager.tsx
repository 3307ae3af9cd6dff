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
  /** The latency timer for changing the assessment. */
  timer: 'domain_page_assessment_change' | 'results_page_assessment_change';
  /** The history's `fetchOlderSessionsPageIfNeeded`. */
  fetchOlder: () => Promise<void>;
  /** Whether the pager is off, because the selected assessment has to stay. */
  disabled?: boolean;
}

function usePaging({ timer, fetchOlder }: AssessmentPagerProps) {
  const { results = [], selected } = useShownAssessment();
  const [isWaiting, setIsWaiting] = useState(false);
  /** The history may have more results than the known ones. */
  const [hasFailed, setHasFailed] = useState(false);
  /** The latest choice. An older one that still waits for the network must not undo it. */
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
    // The assessment before it is needed to show how each score has changed.
    if (index + 1 >= results.length) {
      log.debug(`checking prefetch status: index=${index} length=${results.length}`);
      await fetchMore();
      if (latestChoice.current !== choice) return;
    }
    // By now the list may be empty, or another person's.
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

  // The selected assessment may have left the list, so its time is compared.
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

/** Shows which assessment is selected, with buttons to the ones before and after it. */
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
