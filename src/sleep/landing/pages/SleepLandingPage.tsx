import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useLandingTimeWindow } from '#biometrics/data';
import { createAnalyticsTracker } from '#platform/analytics';
import { createTimeWindow, type TimeWindow } from '#platform/relative-time';
import { RivuzeTimeWindowPicker } from '#ui/calendar';
import {
  RivuzeAccessoryRefreshControl,
  RivuzeFullPageErrorMessage,
  RivuzeNavigationScrollingChildPage,
} from '#ui/pages';
import { rivuzeSpacing } from '#ui/tokens';

import { sleepLocalization } from '../../strings';
import { sleepTimeWindowDateDisplayOverride } from '../figures';
import { useSleepLandingData } from '../period';
import { SleepLandingContent } from './SleepLandingContent';
import { useSleepLandingMetrics } from './useSleepLandingMetrics';

function SleepLandingPage() {
  const { timeWindow, setTimeWindow } = useLandingTimeWindow(undefined);
  const [bestNight, setBestNight] = useState<TimeWindow>();
  const data = useSleepLandingData(timeWindow);
  const [isScrollEnabled, setIsScrollEnabled] = useState(true);
  const dismissStage = useRef<() => void>(undefined);
  const dismissLight = useRef<() => void>(undefined);
  const isHidden = data.errorType !== undefined;
  useSleepLandingMetrics(data.sleepSummarySchema !== null);

  function openBestNight(night: TimeWindow) {
    setBestNight(night);
    setTimeWindow(night);
  }

  /** From the best night one goes back to the month that has named it, and not to the present. */
  function changeTimeWindow(next: TimeWindow) {
    const { granularity } = next;
    const isBack = granularity !== 'D' && timeWindow.equals(bestNight);
    setTimeWindow(isBack ? createTimeWindow(granularity, timeWindow.middleTime) : next);
  }

  function dismissPopovers() {
    dismissStage.current?.();
    dismissLight.current?.();
  }

  return (
    <RivuzeNavigationScrollingChildPage
      testID="sleep-landing-page"
      title={sleepLocalization.getString('sleep_landing_page_title')}
      scrollEnabled={isScrollEnabled}
      onScroll={dismissPopovers}
      refreshControl={
        <RivuzeAccessoryRefreshControl
          useRefreshCallback
          onRefresh={() => void data.refreshIfNotToday()}
          // The page says itself what has gone wrong.
          blocklistedToastIds={data.errorType && 'all'}
        />
      }
    >
      <RivuzeTimeWindowPicker
        timeWindow={timeWindow}
        onTimeWindowChanged={changeTimeWindow}
        dateTextOverride={sleepTimeWindowDateDisplayOverride}
        style={styles.picker}
      />
      {data.errorType && (
        <RivuzeFullPageErrorMessage
          networkErrorType={data.errorType}
          onPressTryAgain={() => void data.refresh()}
        />
      )}
      {/* The content stays mounted while hidden, as a night may be open in the editor. */}
      <View
        aria-hidden={isHidden}
        style={isHidden && styles.hidden}
        onStartShouldSetResponderCapture={() => {
          dismissPopovers();
          return false;
        }}
      >
        <SleepLandingContent
          data={data}
          timeWindow={timeWindow}
          openBestNight={openBestNight}
          setScrollViewEnabled={setIsScrollEnabled}
          setParentViewResponderCallback={(dismiss) => {
            dismissStage.current = dismiss;
          }}
          setRequestDismiss={(dismiss) => {
            dismissLight.current = dismiss;
          }}
        />
      </View>
    </RivuzeNavigationScrollingChildPage>
  );
}

export default createAnalyticsTracker()('sleep_landing')(SleepLandingPage);

const styles = StyleSheet.create({
  hidden: { height: 0, overflow: 'hidden' },
  picker: { marginVertical: rivuzeSpacing.small, marginHorizontal: rivuzeSpacing.outsideGutter },
});
