import { DateTime } from 'luxon';

import type { PlacementRequest } from '#home/contract';

/** A page of the presentation service, with its slots in the order in which they show. */
export interface PageSlots {
  pageId: string;
  slotNames: string[];
}

const PFP_PAGE_NAME = 'PfpAssessmentSummary';
const PFP_BASE_SLOTS = [
  'InsightsReportPrimary',
  'InsightsReportSecondary_1',
  'InsightsReportSecondary_2',
];

export const PFP_PAGE_SLOTS: PageSlots = { pageId: PFP_PAGE_NAME, slotNames: PFP_BASE_SLOTS };
export const REPORT_SLOTS = [...PFP_BASE_SLOTS, 'InsightsReportFooter'];

/** The service needs the time zone to tell where the person's week ends. */
export function requestFor({ pageId, slotNames }: PageSlots): PlacementRequest {
  return {
    pageSlotMappings: { [pageId]: slotNames },
    requestContext: { customMetadata: { timezone: DateTime.local().zoneName } },
  };
}
