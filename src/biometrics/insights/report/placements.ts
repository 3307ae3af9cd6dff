import { DateTime } from 'luxon';

import type { PlacementRequest } from '#home/contract';

export const PFP_PAGE_NAME = 'PfpAssessmentSummary';
export const PFP_BASE_SLOTS = [
  'InsightsReportPrimary',
  'InsightsReportSecondary_1',
  'InsightsReportSecondary_2',
];
export const REPORT_SLOTS = [...PFP_BASE_SLOTS, 'InsightsReportFooter'];

/** The service needs the time zone to tell where the person's week ends. */
export function requestFor(pageId: string, slotNames: string[]): PlacementRequest {
  return {
    pageSlotMappings: { [pageId]: slotNames },
    requestContext: { customMetadata: { timezone: DateTime.local().zoneName } },
  };
}
