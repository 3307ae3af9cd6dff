import { useCallback, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';

import { useLandingTimeWindow } from '#biometrics/data';
import { createAnalyticsTracker } from '#platform/analytics';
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

function SleepLandingPage() {
  const { timeWindow, setTimeWindow } = useLandingTimeWindow(undefined);
  const data = useSleepLandingData(timeWindow);
  const [isScrollEnabled, setIsScrollEnabled] = useState(true);
  const dismissPopover = useRef<() => void>(undefined);
  const setRequestDismiss = useCallback((dismiss: () => void) => {
    dismissPopover.current = dismiss;
  }, []);

  return (
    <RivuzeNavigationScrollingChildPage
      testID="sleep-landing-page"
      title={sleepLocalization.getString('sleep_landing_page_title')}
      scrollEnabled={isScrollEnabled}
      onScroll={() => dismissPopover.current?.()}
      refreshControl={
        <RivuzeAccessoryRefreshControl
          useRefreshCallback
          onRefresh={() => void data.refreshIfNotToday()}
        />
      }
    >
      <RivuzeTimeWindowPicker
        timeWindow={timeWindow}
        onTimeWindowChanged={setTimeWindow}
        dateTextOverride={sleepTimeWindowDateDisplayOverride}
        style={styles.picker}
      />
      {data.errorType ? (
        <RivuzeFullPageErrorMessage
          networkErrorType={data.errorType}
          onPressTryAgain={() => void data.refresh()}
        />
      ) : (
        <SleepLandingContent
          data={data}
          timeWindow={timeWindow}
          onTimeWindowChanged={setTimeWindow}
          setScrollViewEnabled={setIsScrollEnabled}
          setRequestDismiss={setRequestDismiss}
        />
      )}
    </RivuzeNavigationScrollingChildPage>
  );
}

export default createAnalyticsTracker()('sleep_landing')(SleepLandingPage);

const styles = StyleSheet.create({
  picker: { marginVertical: rivuzeSpacing.small, marginHorizontal: rivuzeSpacing.outsideGutter },
});
