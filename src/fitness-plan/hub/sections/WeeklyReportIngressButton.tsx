import { getString } from '#fitness-plan/strings';
import { RivuzeDefaultButton } from '#ui/second-generation';
import { rivuzeFontsV2 } from '#ui/tokens';

import { navigateToFitnessPlanWeeklyReportPage } from '../data/navigation';

export const WeeklyReportIngressButton = () => (
  <RivuzeDefaultButton
    testID="rivuze-fitness-weekly-report-ingress-button"
    title={getString('weekly_report_ingress')}
    textStyle={rivuzeFontsV2.capsSmall}
    onPress={navigateToFitnessPlanWeeklyReportPage}
  />
);
