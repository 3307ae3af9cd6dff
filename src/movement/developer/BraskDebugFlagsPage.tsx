import { useState } from 'react';

import { RivuzeListItemToggle } from '#ui/lists';
import { RivuzeDeveloperPage, RivuzeDeveloperTextField } from '#ui/pages';
import { RivuzePrimaryButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';

import { momentNow } from '../base/dates';
import {
  DEBUG_FLAGS,
  type DebugSettings,
  getDebugSettings,
  storeDebugSettings,
} from '../base/debugFlags';
import { isMockCamera, storeMockCameraTreatment } from '../services/catalog';
import { useDebugAction } from './useDebugAction';

/** A developer's switches, which apply at once and after a restart. */
export default function BraskDebugFlagsPage() {
  const [settings, setSettings] = useState(getDebugSettings);
  const [now, setNow] = useState(settings.now ?? '');
  const { status, isBusy, run } = useDebugAction();
  const { flags } = settings;

  const change = (changed: DebugSettings) =>
    run('Storing', async () => {
      await storeDebugSettings(changed);
      setSettings(changed);
    });

  return (
    <RivuzeDeveloperPage title="Movement flags">
      {DEBUG_FLAGS.map((flag) => (
        <RivuzeListItemToggle
          key={flag}
          name={flag}
          value={flags.includes(flag)}
          onValueChange={(isOn) =>
            void change({
              ...settings,
              flags: isOn ? [...flags, flag] : flags.filter((one) => one !== flag),
            })
          }
        />
      ))}
      <RivuzeDeveloperTextField
        label="Now, as 2025-06-12T09:00"
        value={now}
        onChangeText={setNow}
      />
      <RivuzePrimaryButton
        title="Set the time"
        disabled={isBusy}
        onPress={() => void change({ ...settings, now: now || undefined })}
      />
      <RivuzeText>{`For movement it's ${momentNow().toISO()}`}</RivuzeText>
      <RivuzeText>{`The camera sees ${isMockCamera() ? 'the guide videos' : 'the room'}.`}</RivuzeText>
      <RivuzePrimaryButton
        title="Ask for the camera's experiment"
        disabled={isBusy}
        onPress={() => void run('Asking', storeMockCameraTreatment)}
      />
      <RivuzeText aria-live="polite">{status}</RivuzeText>
    </RivuzeDeveloperPage>
  );
}
