import { useReportTitle } from './generateTitle';
import { PFP_PAGE_SLOTS } from './placements';
import { ReportPage } from './ReportPage';

export default function FitnessPlanWeeklyReportPage() {
  const title = useReportTitle();
  return <ReportPage key={title} title={title} pageSlots={PFP_PAGE_SLOTS} />;
}
