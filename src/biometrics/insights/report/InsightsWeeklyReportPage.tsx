import { useEffect, useRef, useState } from 'react';

import { insightsReportMetricsRecorder as metrics } from '../telemetry';
import { DEFAULT_DOMAIN_TAB_METADATA, type DomainTab, SLEEP_TAB } from './domainTabs';
import { weeklyInsightsLogEvents as events } from './events';
import { useReportTitle } from './generateTitle';
import { InsightsWeeklyReportHeader } from './InsightsWeeklyReportHeader';
import { ReportPage } from './ReportPage';

export default function InsightsWeeklyReportPage() {
  const [tab, setTab] = useState<DomainTab>(SLEEP_TAB);
  const hasScrolled = useRef(false);
  const title = useReportTitle();

  useEffect(() => {
    metrics.stopTimerAndRecordForegroundOnlyLatency('HubIngress');
    metrics.stopTimerAndRecordForegroundOnlyLatency('FeedIngress');
  }, []);
  useEffect(() => events.logDomainImpressionEvent(tab.domain), [tab]);

  function onScroll() {
    if (!hasScrolled.current) events.logWeeklyReportScrollEvent();
    hasScrolled.current = true;
  }

  function choose(_index: number, chosen: DomainTab) {
    events.logDomainTabToggleEvent(chosen);
    setTab(chosen);
  }

  return (
    <ReportPage
      key={title}
      title={title}
      subHeader={
        <InsightsWeeklyReportHeader
          domainTabs={DEFAULT_DOMAIN_TAB_METADATA}
          selectedDomainTabIndex={DEFAULT_DOMAIN_TAB_METADATA.indexOf(tab)}
          onDomainTabPressCallback={choose}
        />
      }
      pageSlots={tab.pageSlots}
      picture={tab.picture}
      domain={tab.domain}
      onScroll={onScroll}
    />
  );
}
