import { type ComponentProps, useEffect, useRef, useState } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';

import { LoadingState, useSlotWidgets, WidgetWrapperComponent } from '#home/slot-widgets';
import { useNetworkStatus } from '#platform/utilities';
import { ClientNetworkError } from '#presentation/client';
import { RivuzeFixedSkeletonLoading } from '#ui/loading';
import {
  RivuzeFullPageErrorMessage,
  RivuzeNavigationScrollingChildPage,
  RivuzeRefreshControl,
} from '#ui/pages';
import { RivuzeText } from '#ui/text';
import { rivuzeSpacing } from '#ui/tokens';

import { insightsReportMetricsRecorder as metrics } from '../telemetry';
import { LEAD_TIMERS, pageMetricOf } from './events';
import { requestFor } from './placements';
import { sectionStyles } from './sections/sectionStyles';
import { getString } from './strings';

interface ReportPageProps extends ComponentProps<typeof RivuzeNavigationScrollingChildPage> {
  pageId: string;
  slotNames: string[];
  /** For the metrics. The fitness plan's report has none. */
  domain?: string;
}

/** The sections of one page's slots, in their order. Its children stand above them. */
export function ReportPage({ pageId, slotNames, domain, children, ...page }: ReportPageProps) {
  const { loadingState, error, slotWidgets, reload } = useSlotWidgets(
    { getPlacementsRequest: requestFor(pageId, slotNames) },
    { reloadOnRequestChange: true },
  );
  const isOffline = useNetworkStatus()?.isInternetReachable === false;
  const scrollView = useRef<ScrollView>(null);
  const [pulledPage, setPulledPage] = useState<string>();

  useEffect(() => {
    scrollView.current?.scrollTo({ y: 0, animated: false });
    for (const timer of [...LEAD_TIMERS, pageMetricOf(domain)]) metrics.startLatencyTimer(timer);
  }, [pageId, domain]);

  useEffect(() => {
    if (loadingState === LoadingState.Loading) return;
    metrics.recordCounter(`${pageMetricOf(domain)}SuccessRate`, 'Count', error ? 0 : 1);
    if (!error) return;
    metrics.recordCounter(
      error instanceof ClientNetworkError ? 'NoInternetConnection' : 'GenericFetchWidgetsError',
      'Count',
    );
    if (domain) metrics.recordCounter(`IWRFetch${domain}WidgetError`, 'Count');
  }, [loadingState, error, domain]);

  const isLoading = loadingState === LoadingState.Loading;
  const sections = slotNames.flatMap(
    (slotName) => slotWidgets?.asScrollingPageListItems().get({ pageId, slotName })?.widgets ?? [],
  );

  function retry() {
    metrics.recordCounter('RetryFetchingWidgets', 'Count');
    reload();
  }

  function pull() {
    setPulledPage(pageId);
    reload();
  }

  function drawContent() {
    if (sections.length > 0) {
      return sections.map(({ data: item }) => (
        <WidgetWrapperComponent key={`${pageId} ${item.key}`} {...item.data} />
      ));
    }
    if (error) {
      return (
        <RivuzeFullPageErrorMessage
          networkErrorType={isOffline ? 'ConnectionError' : 'GenericError'}
          onPressTryAgain={retry}
        />
      );
    }
    return (
      <View style={[sectionStyles.section, styles.waiting]}>
        {isLoading ? (
          <RivuzeFixedSkeletonLoading loading lines={4} width="100%" height={rivuzeSpacing.xxl} />
        ) : (
          <RivuzeText style={sectionStyles.message}>
            {getString('weekly_report_empty_text')}
          </RivuzeText>
        )}
      </View>
    );
  }

  return (
    <RivuzeNavigationScrollingChildPage
      {...page}
      headerMode="Static"
      scrollViewRef={scrollView}
      refreshControl={
        <RivuzeRefreshControl refreshing={isLoading && pulledPage === pageId} onRefresh={pull} />
      }
    >
      {children}
      {drawContent()}
    </RivuzeNavigationScrollingChildPage>
  );
}

const styles = StyleSheet.create({ waiting: { flexGrow: 1 } });
