import { type ComponentProps, useEffect, useRef, useState } from 'react';
import { type ScrollViewInstance, View } from 'react-native';

import { WidgetWrapperComponent } from '#home/slot-widgets';
import { ActivityPicture, type Picture } from '#ui/icons';
import { RivuzeFixedSkeletonLoading } from '#ui/loading';
import {
  PageMessage,
  RivuzeFullPageErrorMessage,
  RivuzeNavigationScrollingChildPage,
  RivuzeRefreshControl,
} from '#ui/pages';
import { rivuzeSpacing } from '#ui/tokens';

import { insightsReportMetricsRecorder as metrics } from '../telemetry';
import type { PageSlots } from './placements';
import { sectionStyles } from './sections/sectionStyles';
import { getString } from './strings';
import { useReportSections } from './useReportSections';

interface ReportPageProps extends ComponentProps<typeof RivuzeNavigationScrollingChildPage> {
  pageSlots: PageSlots;
  /** The picture while there is no report. By default it's the activity domain's. */
  picture?: Picture;
  /** The domain in metrics. The fitness plan's report has none. */
  domain?: string;
}

/** Shows the sections of a page's slots, with its children above them. */
export function ReportPage({ pageSlots, picture, domain, children, ...page }: ReportPageProps) {
  const { pageId } = pageSlots;
  const { sections, isLoading, hasFailed, reload } = useReportSections(pageSlots, domain);
  const scrollView = useRef<ScrollViewInstance>(null);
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
    return isLoading ? (
      <View style={sectionStyles.section}>
        <RivuzeFixedSkeletonLoading loading lines={4} width="100%" height={rivuzeSpacing.xxl} />
      </View>
    ) : (
      <PageMessage
        picture={picture ?? ActivityPicture}
        title={getString('weekly_report_empty_title')}
        text={getString('weekly_report_empty_text')}
      />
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
