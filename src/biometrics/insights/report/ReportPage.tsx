import { type ComponentProps, useEffect, useRef, useState } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';

import { WidgetWrapperComponent } from '#home/slot-widgets';
import { RivuzeFixedSkeletonLoading } from '#ui/loading';
import {
  RivuzeFullPageErrorMessage,
  RivuzeNavigationScrollingChildPage,
  RivuzeRefreshControl,
} from '#ui/pages';
import { RivuzeText } from '#ui/text';
import { rivuzeSpacing } from '#ui/tokens';

import { insightsReportMetricsRecorder as metrics } from '../telemetry';
import type { PageSlots } from './placements';
import { sectionStyles } from './sections/sectionStyles';
import { getString } from './strings';
import { useReportSections } from './useReportSections';

interface ReportPageProps extends ComponentProps<typeof RivuzeNavigationScrollingChildPage> {
  pageSlots: PageSlots;
  /** For the metrics. The fitness plan's report has none. */
  domain?: string;
}

/** The sections of one page's slots. Its children stand above them. */
export function ReportPage({ pageSlots, domain, children, ...page }: ReportPageProps) {
  const { pageId } = pageSlots;
  const { sections, isLoading, hasFailed, reload } = useReportSections(pageSlots, domain);
  const scrollView = useRef<ScrollView>(null);
  const [pulledPage, setPulledPage] = useState<string>();
  if (pulledPage && (!isLoading || pulledPage !== pageId)) setPulledPage(undefined);

  useEffect(() => {
    scrollView.current?.scrollTo({ y: 0, animated: false });
  }, [pageId]);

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
      return sections.map(({ key, data }) => (
        <WidgetWrapperComponent key={`${pageId} ${key}`} {...data} />
      ));
    }
    if (hasFailed) {
      return <RivuzeFullPageErrorMessage onPressTryAgain={retry} />;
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
      refreshControl={<RivuzeRefreshControl refreshing={!!pulledPage} onRefresh={pull} />}
    >
      {children}
      {drawContent()}
    </RivuzeNavigationScrollingChildPage>
  );
}

const styles = StyleSheet.create({ waiting: { flexGrow: 1 } });
