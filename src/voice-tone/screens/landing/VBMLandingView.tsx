import { DateTime } from 'luxon';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import type { InitialTimeWindow } from '#biometrics/data';
import { useStoreSelector } from '#core/store';
import { storeRateThisAppActionsTracker } from '#feedback/review';
import { useFeatureUnlocked } from '#platform/configuration';
import type { TimeWindow } from '#platform/relative-time';
import { RivuzeTimeWindowPicker } from '#ui/calendar';
import {
  RivuzeAccessoryRefreshControl,
  RivuzeNavigationScrollingChildPage,
  RivuzeRefreshControl,
} from '#ui/pages';
import { rivuzeSpacing } from '#ui/tokens';

import {
  removeDOUCardFirstShownTimestamp,
  setLastVisitedToneIngressTimestamp,
} from '../../data/band';
import { EnrollmentStatusUnknown } from '../../enrollment/shared';
import {
  VbmSummaryPageWithToneCapableAccessoryFeature,
  vbmDomainLogEvent,
  vbmLatencyMetricsRecorder,
} from '../../features';
import { vbmTrackAnalytics } from '../../parts';
import { vbmL10n } from '../../strings';
import { preloadVBMEducationCarouselVisibility } from '../education';
import { FTUEViewState } from './FTUEViewState';
import { RightHeaderDebugMenu } from './RightHeaderDebugMenu';
import { SummaryViewState } from './SummaryViewState';
import { useLandingDay } from './useLandingDay';
import { useLandingDataMetrics, useLandingMetrics } from './useLandingMetrics';

const TITLE = vbmL10n.getString('vbm_domain_name');
const TEST_ID = 'vbm-landing-page-scrolling-child-page';
const DAY_ONLY = new Set(['Day'] as const);

interface VBMLandingViewProps {
  /**
   * The first window to show. It stays the same object until the page is opened again. Without one,
   * the page shows today.
   */
  initialTimeWindow?: InitialTimeWindow;
  /** The day to preload, as an ISO date. */
  dayToPreload?: string | null;
}

function SummaryPage(props: VBMLandingViewProps) {
  const day = useLandingDay(props);
  const hasBand = useFeatureUnlocked(VbmSummaryPageWithToneCapableAccessoryFeature);
  const [isPulled, setIsPulled] = useState(false);
  useLandingDataMetrics(day.data !== undefined);

  function changeDay(timeWindow: TimeWindow) {
    day.setTimeWindow(timeWindow);
    void vbmDomainLogEvent({
      name: 'vbm_home_change_time_window',
      attributes: { granularity: timeWindow.granularity },
      metrics: {},
    });
  }

  function pull() {
    setIsPulled(true);
    void day.refresh().finally(() => setIsPulled(false));
  }

  return (
    <RivuzeNavigationScrollingChildPage
      testID={TEST_ID}
      title={TITLE}
      headerRight={<RightHeaderDebugMenu />}
      refreshControl={
        hasBand ? (
          <RivuzeAccessoryRefreshControl
            useRefreshCallback
            onRefresh={pull}
            // These toasts are blocked, because the page itself shows the error.
            blocklistedToastIds={day.errorType && 'all'}
          />
        ) : (
          <RivuzeRefreshControl refreshing={isPulled} onRefresh={pull} />
        )
      }
    >
      <RivuzeTimeWindowPicker
        timeWindow={day.timeWindow}
        onTimeWindowChanged={changeDay}
        options={DAY_ONLY}
        style={styles.picker}
      />
      <SummaryViewState day={day} />
    </RivuzeNavigationScrollingChildPage>
  );
}

function FirstRunPage() {
  useLandingDataMetrics(true);

  return (
    <RivuzeNavigationScrollingChildPage
      testID={TEST_ID}
      title={TITLE}
      headerRight={<RightHeaderDebugMenu />}
    >
      <FTUEViewState />
    </RivuzeNavigationScrollingChildPage>
  );
}

function PageWithoutStatus() {
  return (
    <RivuzeNavigationScrollingChildPage testID={TEST_ID} title={TITLE}>
      <EnrollmentStatusUnknown />
    </RivuzeNavigationScrollingChildPage>
  );
}

/** The main page of tone: a person's day, or what tone is. */
export const VBMLandingView = vbmTrackAnalytics('vbm_landing_page')(function VBMLandingView(
  props: VBMLandingViewProps,
) {
  const isEnrolled = useStoreSelector(
    ({ verrinDomain }) => verrinDomain?.enrollment.enrollmentStatus,
  );
  useLandingMetrics();

  useEffect(() => {
    vbmLatencyMetricsRecorder.recordCounter('OstrelMigrationDummy', 'Count', 1);
    void setLastVisitedToneIngressTimestamp(DateTime.now().toISO());
    void removeDOUCardFirstShownTimestamp();
    storeRateThisAppActionsTracker('hasUserOpenedADomainPage', true);
    preloadVBMEducationCarouselVisibility();
  }, []);

  if (typeof isEnrolled !== 'boolean') return <PageWithoutStatus />;
  return isEnrolled ? <SummaryPage {...props} /> : <FirstRunPage />;
});

const styles = StyleSheet.create({
  picker: { marginVertical: rivuzeSpacing.small, marginHorizontal: rivuzeSpacing.outsideGutter },
});
