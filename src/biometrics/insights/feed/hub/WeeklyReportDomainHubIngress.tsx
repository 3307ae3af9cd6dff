import Lightbulb from 'lucide-react-native/icons/lightbulb';

import { navigate } from '#core/navigation';
import { RivuzeDomainIngress } from '#home/cards';
import { wrapSvgWithColor } from '#ui/icons';
import { rivuzeColorsV2 } from '#ui/tokens';

import { getString } from '../../report/strings';
import { insightsReportMetricsRecorder as metrics } from '../../telemetry';

const IconInsightsActive = wrapSvgWithColor(Lightbulb, rivuzeColorsV2.brand650);

const TIMERS = [
  'HubIngress',
  'ReportHeaderLoad',
  'WeeklyReportPageLoad',
  'FitnessPlanWeeklyReportPageLoad',
];

function openReport() {
  navigate('InsightsWeeklyReportPage');
  for (const timer of TIMERS) metrics.startLatencyTimer(timer);
}

export default function WeeklyReportDomainHubIngress() {
  return (
    <RivuzeDomainIngress
      icon={IconInsightsActive}
      ingressText={getString('weekly_report_domain_hub_ingress_title')}
      onPress={openReport}
    />
  );
}
