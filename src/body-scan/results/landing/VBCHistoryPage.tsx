import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { createLogger, describeError } from '#platform/utilities';
import { FailureBanner } from '#ui/banners';
import { useSafeWindowDimensions } from '#ui/base';
import { PageMessage, RivuzeNavigationScrollingChildPage, RivuzeRefreshControl } from '#ui/pages';
import { rivuzeSpacing } from '#ui/tokens';

import { createVbcPageMetrics, vbcMetricsRecorder } from '../../common';
import { useIsTooYoungForScans, useVbcSwitches } from '../../common/views';
import { findNewest, findNewestWithVbf } from '../../history';
import WeightPickerModal from '../../onboarding/checks/WeightPickerModal';
import { VbcFirstScan } from '../../pictures';
import { vbcLocalization } from '../../strings';
import { useVisibility } from '../body/useVisibility';
import { ClinicalValidationIngress } from './ClinicalValidationIngress';
import { FirstResultMessage } from './FirstResultMessage';
import { HistoryPending } from './HistoryPending';
import { NewEntryButton } from './NewEntryButton';
import { Progress } from './Progress';
import { reportConsumedStorageSize } from './reportConsumedStorageSize';
import { ScanSection } from './ScanSection';
import { useSeenContent } from './seenContent';
import { useIsResultAwaited } from './useIsResultAwaited';
import { useScanHistory } from './useScanHistory';
import { VbcEducationCarousel } from './VbcEducationCarousel';
import { WhatsNewDialog } from './WhatsNewDialog';

const { recordCounter } = createVbcPageMetrics('VBCHistoryPage');
const log = createLogger('VBC_HISTORY_PAGE');

function usePageMetrics(isReady: boolean) {
  useEffect(() => {
    recordCounter('pageView', 'Count');
    reportConsumedStorageSize().catch((error: unknown) => log.warn(describeError(error)));
    // Otherwise a later visit would end this one's wait.
    return () => vbcMetricsRecorder.clearLatencyStartEvent('vbc_landing_page_render_kpi');
  }, []);

  useEffect(() => {
    if (!isReady) return;
    vbcMetricsRecorder.stopTimerAndRecordForegroundOnlyLatency('vbc_landing_page_render_kpi');
  }, [isReady]);
}

interface VBCHistoryPageProps {
  /** Whether the page was opened for a scan that has just been taken. */
  isAfterNewScan: boolean;
}

/** The person's scans: the latest result, and how it came to be. */
export function VBCHistoryPage({ isAfterNewScan }: VBCHistoryPageProps) {
  const history = useScanHistory();
  const { scans, hasFailed } = history;
  const isResultAwaited = useIsResultAwaited(scans);
  const seen = useSeenContent();
  const switches = useVbcSwitches();
  const isTooYoung = useIsTooYoungForScans();
  const [isWeightAsked, setIsWeightAsked] = useState(false);
  const enterWeight = () => setIsWeightAsked(true);
  const closeWeight = () => setIsWeightAsked(false);
  const { showMeasurements } = useVisibility();
  const { width } = useSafeWindowDimensions();
  const newestId = findNewest(scans);
  const hasVbfScan = findNewestWithVbf(scans) !== undefined;
  // Until all records are known, there may be a scan behind many weights.
  const isAllKnown = history.isComplete && isTooYoung !== undefined;
  const isReady = !!seen && (isAllKnown || !!newestId);
  // People who have no scan and can't take one need no information about scans.
  const isTaught = hasVbfScan || isTooYoung === false;
  usePageMetrics(isReady);

  function renderContent() {
    if (!isReady) return <HistoryPending {...history} />;
    // Before the first scan, the first education card says this.
    const howPrecise = newestId && isTaught && <ClinicalValidationIngress />;
    return (
      <>
        {hasFailed && (
          <View style={styles.incomplete}>
            <FailureBanner
              bannerID="body-scans-incomplete"
              text={vbcLocalization('vbc_history_incomplete')}
              onTryAgain={history.reload}
            />
          </View>
        )}
        {isResultAwaited && (
          <PageMessage
            role="status"
            picture={newestId ? undefined : VbcFirstScan}
            title={vbcLocalization('vbc_result_late_title')}
            text={vbcLocalization('vbc_result_late')}
          />
        )}
        {/* The key makes a newer record show at once, such as a weight that was just entered. */}
        {newestId && <ScanSection key={newestId} scans={scans} switches={switches} />}
        {!hasVbfScan && isAllKnown && isResultAwaited === false && (
          <FirstResultMessage
            isTooYoung={isTooYoung}
            hasWeight={!!newestId}
            mweFeatureEnabled={switches?.mweFeatureEnabled}
            enterWeight={enterWeight}
          />
        )}
        {!seen.clinicalValidation && howPrecise}
        {newestId && showMeasurements && (
          <Progress
            vbcScans={scans}
            chartsContainerStyle={styles.charts}
            windowWidth={width}
            hasVbfScan={hasVbfScan}
          />
        )}
        {seen.clinicalValidation && howPrecise}
        {isTaught && <VbcEducationCarousel testID="carousel" />}
      </>
    );
  }

  return (
    <RivuzeNavigationScrollingChildPage
      testID="body-scan-landing-page"
      title={vbcLocalization('vbc_domain_page_header')}
      shouldRenderSyncSpinner={false}
      headerRight={
        <NewEntryButton
          mweFeatureEnabled={switches?.mweFeatureEnabled}
          isTooYoung={isTooYoung}
          enterWeight={enterWeight}
        />
      }
      refreshControl={
        <RivuzeRefreshControl
          refreshing={history.isRefreshing}
          onRefresh={() => void history.refresh()}
        />
      }
    >
      {renderContent()}
      {/*
       * This also counts for a result that is awaited: to people who see their first one, nothing
       * is new.
       */}
      {seen?.bodyFatRanges === false && (hasVbfScan || isResultAwaited) && (
        <WhatsNewDialog isAfterNewScan={isAfterNewScan || !!isResultAwaited} />
      )}
      <WeightPickerModal
        isPfpIntegration={false}
        visible={isWeightAsked}
        onCloseTouch={closeWeight}
        onDone={closeWeight}
      />
    </RivuzeNavigationScrollingChildPage>
  );
}

const styles = StyleSheet.create({
  charts: { paddingVertical: rivuzeSpacing.base },
  incomplete: { paddingBottom: rivuzeSpacing.small },
});
