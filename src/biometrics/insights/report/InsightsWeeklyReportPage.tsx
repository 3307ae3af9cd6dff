import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { RivuzeScrollTabs } from '#ui/buttons';
import { minTouchSize, rivuzeColorsV2 } from '#ui/tokens';

import { insightsReportMetricsRecorder as metrics } from '../telemetry';
import { weeklyInsightsLogEvents as events } from './events';
import { generateTitle } from './generateTitle';
import { REPORT_SLOTS } from './placements';
import { ReportPage } from './ReportPage';
import { getString } from './strings';

function createTab(domain: 'Sleep' | 'Activity', tabTitle: string, selectedTabColor: string) {
  const id = `weekly-report-tabs-${domain.toLowerCase()}`;
  return {
    id,
    testID: `${id}-testId`,
    domain,
    tabTitle,
    selectedTabColor,
    pageId: `InsightsReport${domain}`,
  };
}

const SLEEP_TAB = createTab(
  'Sleep',
  getString('weekly_report_sleep_tab_title'),
  rivuzeColorsV2.space400,
);
const DEFAULT_DOMAIN_TAB_METADATA = [
  SLEEP_TAB,
  createTab('Activity', getString('weekly_report_activity_tab_title'), rivuzeColorsV2.tropical400),
];

export default function InsightsWeeklyReportPage() {
  const [tab, setTab] = useState(SLEEP_TAB);
  const hasScrolled = useRef(false);

  useEffect(() => {
    metrics.stopTimerAndRecordForegroundOnlyLatency('HubIngress');
    metrics.stopTimerAndRecordForegroundOnlyLatency('ReportHeaderLoad');
  }, []);
  useEffect(() => events.logDomainImpressionEvent(tab.domain), [tab]);

  function onScroll() {
    if (!hasScrolled.current) events.logWeeklyReportScrollEvent();
    hasScrolled.current = true;
  }

  const tabs = (
    <View style={styles.tabs}>
      <RivuzeScrollTabs
        tabs={DEFAULT_DOMAIN_TAB_METADATA}
        selectedTabIndex={DEFAULT_DOMAIN_TAB_METADATA.indexOf(tab)}
        onTabPressCallback={(_index, chosen) => {
          events.logDomainTabToggleEvent(chosen);
          setTab(chosen);
        }}
      />
    </View>
  );

  return (
    <ReportPage
      title={generateTitle()}
      subHeader={tabs}
      pageId={tab.pageId}
      slotNames={REPORT_SLOTS}
      domain={tab.domain}
      onScroll={onScroll}
    />
  );
}

const styles = StyleSheet.create({ tabs: { height: minTouchSize } });
