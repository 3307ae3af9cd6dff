/*
 * Offers an optional weight entry as a row that opens an injected picker. Whether the picker is
 * open is local state, set by the row's press and cleared by closing or finishing.
 */
import { useState } from 'react';

import { pfpInjectedFromVbc } from '#fitness-plan';
import { pfpAnalyticsEventLogger } from '#fitness-plan/base';
import { BodyMWE } from '#fitness-plan/pictures';

import { LightAssessmentCard } from './AssessmentCard';

/** Asks for the weight. The picker belongs to the body scan. */
export function UpNextMWEComponent(props: { onManualWeightEntryComplete?: () => void }) {
  const [isPickerVisible, setIsPickerVisible] = useState(false);
  // Read anew at each rendering, as it may be empty at first. A press before then is remembered in
  // the state, so the picker is open as soon as it's rendered.
  const { WeightPickerModal } = pfpInjectedFromVbc;

  // Closing the picker without finishing is neither logged nor reported to the caller.
  function finish() {
    pfpAnalyticsEventLogger.logUpNextBenchmarkInteraction('MANUAL_WEIGHT_ENTRY');
    setIsPickerVisible(false);
    props.onManualWeightEntryComplete?.();
  }

  return (
    <>
      <LightAssessmentCard
        titleKey="up_next_resting_manual_weight_entry_title"
        labelKey="up_next_optional_label"
        icon={BodyMWE}
        onPress={() => setIsPickerVisible(true)}
      />
      {WeightPickerModal && (
        <WeightPickerModal
          visible={isPickerVisible}
          onCloseTouch={() => setIsPickerVisible(false)}
          onDone={finish}
          isPfpIntegration
        />
      )}
    </>
  );
}
