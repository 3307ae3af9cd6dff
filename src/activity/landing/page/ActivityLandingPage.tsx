/*
 * The main activity page: a period picker, the period's figures, its workouts and the teaching
 * cards. The chosen time window is the state that drives the rest: it decides which summary and
 * workouts are loaded and which day a new workout begins in. The summary, the error and the
 * workouts are independent of each other, so the page can show workouts or old figures next to an
 * error.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { useExpectsBandBiometrics } from '#activity/data';
import { ActivityDebugSettings } from '#activity/developer';
import { useManualActivityModal } from '#activity/sessions';
import { activityLocalization } from '#activity/strings';
import { useLandingTimeWindow, type InitialTimeWindow } from '#biometrics/data';
import { RivuzeSmallImageButton } from '#ui/buttons';
import { RivuzeTimeWindowPicker } from '#ui/calendar';
import { IcoAdd } from '#ui/icons';
import {
  RivuzeAccessoryRefreshControl,
  RivuzeFullPageErrorMessage,
  RivuzeNavigationScrollingChildPage,
  RivuzeRefreshControl,
} from '#ui/pages';
import { rivuzeSpacing } from '#ui/tokens';

import { ActivitySessionsCarousel } from '../carousel/ActivitySessionsCarousel';
import { usePeriodSummary } from '../usePeriodSummary';
import { ActivityEducationCarousel } from './ActivityEducationCarousel';
import { LandingHero } from './LandingHero';
import { LandingRows } from './LandingRows';
import { LandingSkeleton } from './LandingSkeleton';
import { useLandingMetrics } from './useLandingMetrics';

const { getString } = activityLocalization;

export function ActivityLandingPage(props: { initialTimeWindow?: InitialTimeWindow }) {
  const { timeWindow, setTimeWindow, today } = useLandingTimeWindow(props.initialTimeWindow);
  const { summary, workouts, errorType, refresh } = usePeriodSummary(timeWindow);
  const hasBand = useExpectsBandBiometrics();
  // Bound to the shown window, so a workout added from the header starts in that period. The modal
  // is rendered beside the scrolling page and not among its content.
  const form = useManualActivityModal(null, { timeWindow });
  const [isPulled, setIsPulled] = useState(false);
  // Matters only while there is no summary. Once there is one, the page reports "Ready" even if a
  // later load failed.
  const stateWithoutFigures = errorType ? 'Error' : 'Loading';
  const metrics = useLandingMetrics(summary ? 'Ready' : stateWithoutFigures);

  // Used by both refresh controls. `isPulled` drives the spinner of the plain control only; the
  // one for a band isn't given it.
  function pull() {
    metrics.reportPullToRefresh();
    // With a band, a pull also syncs. The new data may belong to other periods, so this one is
    // reloaded too.
    setIsPulled(true);
    // `finally` ends the spinner whether the reload succeeds or fails.
    void refresh().finally(() => setIsPulled(false));
  }

  // The skeleton shows only with neither a summary nor an error. The hero, the rows and the
  // teaching cards need a summary, while the error message appears with or without one. The
  // carousel is mounted throughout and merely told to hide when neither the summary nor the phone
  // has workouts, so it keeps its state when the period changes.
  return (
    <>
      <RivuzeNavigationScrollingChildPage
        testID="activity-landing-page"
        title={getString('landing_page_title')}
        onScroll={metrics.reportScroll}
        headerRight={
          <RivuzeSmallImageButton
            imageSource={IcoAdd}
            accessibilityLabel={getString('new_activity_add_button')}
            onPress={form.toggleCreateOrUpdateActivityModalVisible}
          />
        }
        refreshControl={
          hasBand ? (
            <RivuzeAccessoryRefreshControl
              useRefreshCallback
              onRefresh={pull}
              // The page itself shows the error, so toasts aren't needed.
              blocklistedToastIds={errorType && 'all'}
            />
          ) : (
            <RivuzeRefreshControl refreshing={isPulled} onRefresh={pull} />
          )
        }
      >
        <RivuzeTimeWindowPicker
          timeWindow={timeWindow}
          onTimeWindowChanged={setTimeWindow}
          style={styles.picker}
        />
        {!summary && !errorType && <LandingSkeleton />}
        {summary && <LandingHero summary={summary} timeWindow={timeWindow} today={today} />}
        {/*
         * The carousel stays while another period loads, so that a form that it has opened doesn't
         * vanish.
         */}
        <ActivitySessionsCarousel
          timeWindow={timeWindow}
          workouts={workouts}
          isHidden={!summary?.workouts && workouts.length === 0}
          shouldsShowLiveWorkout={hasBand}
        />
        {/* The error stands below the workouts, as the phone may know some anyway. */}
        {errorType && (
          <RivuzeFullPageErrorMessage
            networkErrorType={errorType}
            onPressTryAgain={() => void refresh()}
          />
        )}
        {summary && <LandingRows summary={summary} timeWindow={timeWindow} />}
        {summary && <ActivityEducationCarousel />}
        <ActivityDebugSettings />
      </RivuzeNavigationScrollingChildPage>
      {form.renderCreateOrUpdateActivityModal()}
    </>
  );
}

const styles = StyleSheet.create({
  picker: { marginVertical: rivuzeSpacing.small, marginHorizontal: rivuzeSpacing.outsideGutter },
});
