/*
 * Shows the capture frequency stored in the user settings and lets two buttons change it. The
 * value is read once on mounting, and the text ends blank until it arrives.
 */
import { useEffect, useState } from 'react';

import type { AdcScheduleFrequency } from '#native';
import { RivuzeButtonTextStandard } from '#ui/buttons';
import { RivuzeDeveloperPage } from '#ui/pages';
import { RivuzeText } from '#ui/text';

import { UserSettings } from '../../data/band';
import { attempt, attemptAloud } from '../attempt';

export default function AdcToggleDebugPage() {
  const [frequency, setFrequency] = useState<AdcScheduleFrequency>();
  useEffect(
    () => attempt(async () => setFrequency(await UserSettings.getAdcScheduleFrequency())),
    [],
  );

  const store = (wish: AdcScheduleFrequency) =>
    attemptAloud(async () => {
      // The write must succeed before the text changes, so a failed one leaves the former setting
      // on screen. The setting isn't read back afterwards.
      await UserSettings.setAdcScheduleFrequency(wish);
      setFrequency(wish);
    });

  return (
    <RivuzeDeveloperPage title="Capture frequency">
      <RivuzeText>{`Current frequency setting: ${frequency ?? ''}`}</RivuzeText>
      <RivuzeButtonTextStandard title="Less Tone" onPress={() => store('lowFreq')} />
      <RivuzeButtonTextStandard title="More Tone" onPress={() => store('highFreq')} />
    </RivuzeDeveloperPage>
  );
}
