import { useState } from 'react';

import { navigate } from '#core/navigation';
import { RivuzeRadioPicker } from '#ui/buttons';
import { RivuzeDeveloperPage } from '#ui/pages';
import { RivuzePrimaryButton } from '#ui/second-generation';

import {
  DETECTION_RULES,
  detectionSettings,
  type DetectionSettings,
  POLL_INTERVALS_MS,
} from './detectionSettings';

const INTERVALS = POLL_INTERVALS_MS.map((intervalMs) => ({
  name: `Every ${intervalMs} ms`,
  value: String(intervalMs),
  intervalMs,
}));

/** Chooses by which rule, and how often, the poll page looks for a person. */
export default function PersonDetectionConfigPage() {
  const [{ rule, intervalMs }, setSettings] = useState(detectionSettings.current);

  function change(part: Partial<DetectionSettings>) {
    detectionSettings.current = { ...detectionSettings.current, ...part };
    setSettings(detectionSettings.current);
  }

  return (
    <RivuzeDeveloperPage title="Person detection">
      <RivuzeRadioPicker
        options={DETECTION_RULES}
        selectedOption={rule}
        onSelectionChange={(next) => change({ rule: next })}
      />
      <RivuzeRadioPicker
        options={INTERVALS}
        selectedOption={INTERVALS.find((one) => one.intervalMs === intervalMs)}
        onSelectionChange={(next) => change({ intervalMs: next.intervalMs })}
      />
      <RivuzePrimaryButton
        title="Look for a person"
        onPress={() => navigate('PersonDetectionPollPage')}
      />
    </RivuzeDeveloperPage>
  );
}
