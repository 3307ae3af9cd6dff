import { navigate } from '#core/navigation';
import { getString } from '#fitness-plan/strings';
import { RivuzeDefaultButton } from '#ui/second-generation';

export const WeeklyReportIngressButton = () => (
  <RivuzeDefaultButton
    testID="rivuze-fitness-weekly-report-ingress-button"
    title={getString('weekly_report_ingress')}
    onPress={() => navigate('FitnessPlanWeeklyReportPage')}
  />
);
