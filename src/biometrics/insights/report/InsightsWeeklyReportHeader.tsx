import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { RivuzeScrollTabs } from '#ui/buttons';
import { minTouchSize } from '#ui/tokens';

import { insightsReportMetricsRecorder as metrics } from '../telemetry';
import type { DomainTab } from './domainTabs';

interface InsightsWeeklyReportHeaderProps {
  domainTabs: DomainTab[];
  selectedDomainTabIndex: number;
  onDomainTabPressCallback: (index: number, tab: DomainTab) => void;
}

/** The report's tabs. The page has the title and the way back. */
export function InsightsWeeklyReportHeader(props: InsightsWeeklyReportHeaderProps) {
  useEffect(() => {
    metrics.stopTimerAndRecordForegroundOnlyLatency('ReportHeaderLoad');
  }, []);

  return (
    <View style={styles.tabs}>
      <RivuzeScrollTabs
        tabs={props.domainTabs}
        selectedTabIndex={props.selectedDomainTabIndex}
        onTabPressCallback={props.onDomainTabPressCallback}
      />
    </View>
  );
}

const styles = StyleSheet.create({ tabs: { height: minTouchSize } });
