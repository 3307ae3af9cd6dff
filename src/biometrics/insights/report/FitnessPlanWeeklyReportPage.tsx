import { generateTitle } from './generateTitle';
import { PFP_BASE_SLOTS, PFP_PAGE_NAME } from './placements';
import { ReportPage } from './ReportPage';

export default function FitnessPlanWeeklyReportPage() {
  return <ReportPage title={generateTitle()} pageId={PFP_PAGE_NAME} slotNames={PFP_BASE_SLOTS} />;
}
