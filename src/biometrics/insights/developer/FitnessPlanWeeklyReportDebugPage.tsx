import { useState } from 'react';

import { RivuzeRadioPicker } from '#ui/buttons';

import { PFP_BASE_SLOTS, PFP_PAGE_NAME } from '../report/placements';
import { ReportPage } from '../report/ReportPage';

const TEST_BASE_SLOTS = [
  'test-insights-primary-slot',
  'test-insights-secondary-slot-1',
  'test-insights-secondary-slot-2',
];

const PLAN = {
  name: 'PFP report',
  value: 'PFP',
  testID: 'pfp-report-test-value',
  pageId: PFP_PAGE_NAME,
  slotNames: PFP_BASE_SLOTS,
};
const PRESETS = [
  PLAN,
  {
    name: 'Test Activity',
    value: 'TestActivity',
    testID: 'activity-page-test-value',
    pageId: 'test-insights-activity',
    slotNames: TEST_BASE_SLOTS,
  },
  {
    name: 'Test Sleep',
    value: 'TestSleep',
    testID: 'sleep-page-test-value',
    pageId: 'test-insights-sleep',
    slotNames: TEST_BASE_SLOTS,
  },
];

export default function FitnessPlanWeeklyReportDebugPage() {
  const [preset, setPreset] = useState(PLAN);

  return (
    <ReportPage
      title="Assessment Summary"
      testID="test-assessment-debug-page"
      pageId={preset.pageId}
      slotNames={preset.slotNames}
    >
      <RivuzeRadioPicker options={PRESETS} selectedOption={preset} onSelectionChange={setPreset} />
    </ReportPage>
  );
}
