import { ActivityPicture, SleepPicture } from '#ui/icons';
import { rivuzeColorsV2 } from '#ui/tokens';

import { REPORT_SLOTS } from './placements';
import { getString } from './strings';

export const SLEEP_TAB = {
  id: 'weekly-report-tabs-sleep',
  testID: 'weekly-report-tabs-sleep-testId',
  domain: 'Sleep',
  tabTitle: getString('weekly_report_sleep_tab_title'),
  selectedTabColor: rivuzeColorsV2.space400,
  picture: SleepPicture,
  pageSlots: { pageId: 'InsightsReportSleep', slotNames: REPORT_SLOTS },
};

const ACTIVITY_TAB = {
  id: 'weekly-report-tabs-activity',
  testID: 'weekly-report-tabs-activity-testId',
  domain: 'Activity',
  tabTitle: getString('weekly_report_activity_tab_title'),
  selectedTabColor: rivuzeColorsV2.tropical400,
  picture: ActivityPicture,
  pageSlots: { pageId: 'InsightsReportActivity', slotNames: REPORT_SLOTS },
};

export const DEFAULT_DOMAIN_TAB_METADATA = [SLEEP_TAB, ACTIVITY_TAB];

export type DomainTab = (typeof DEFAULT_DOMAIN_TAB_METADATA)[number];
