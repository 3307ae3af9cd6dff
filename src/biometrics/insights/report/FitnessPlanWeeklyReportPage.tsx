import { generateTitle } from './generateTitle';
import { PFP_PAGE_SLOTS } from './placements';
import { ReportPage } from './ReportPage';

export default function FitnessPlanWeeklyReportPage() {
  return <ReportPage title={generateTitle()} pageSlots={PFP_PAGE_SLOTS} />;
}
