import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { RivuzeRadioPicker } from '#ui/buttons';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { type PageSlots, PFP_PAGE_SLOTS } from '../report/placements';
import { ReportPage } from '../report/ReportPage';

const TEST_BASE_SLOTS = [
  'test-insights-primary-slot',
  'test-insights-secondary-slot-1',
  'test-insights-secondary-slot-2',
];

const PRESETS = [
  { name: 'PFP report', value: 'PFP', testID: 'pfp-report-test-value' },
  { name: 'Test Activity', value: 'TestActivity', testID: 'activity-page-test-value' },
  { name: 'Test Sleep', value: 'TestSleep', testID: 'sleep-page-test-value' },
] as const;

type Preset = (typeof PRESETS)[number];

const presetToPageSlotMapping: Record<Preset['value'], PageSlots> = {
  PFP: PFP_PAGE_SLOTS,
  TestActivity: { pageId: 'test-insights-activity', slotNames: TEST_BASE_SLOTS },
  TestSleep: { pageId: 'test-insights-sleep', slotNames: TEST_BASE_SLOTS },
};

export default function FitnessPlanWeeklyReportDebugPage() {
  const [preset, setPreset] = useState<Preset>(PRESETS[0]);

  return (
    <ReportPage
      title="Assessment Summary"
      testID="test-assessment-debug-page"
      pageSlots={presetToPageSlotMapping[preset.value]}
    >
      <View style={styles.presets}>
        <RivuzeRadioPicker
          options={PRESETS}
          selectedOption={preset}
          onSelectionChange={setPreset}
        />
      </View>
    </ReportPage>
  );
}

const styles = StyleSheet.create({
  presets: {
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingVertical: rivuzeSpacing.small,
    backgroundColor: rivuzeColorsV2.core100,
  },
});
