import { useCallback, useState } from 'react';
import { View } from 'react-native';

import { servicesOf, useAlarmsRegistration, type Endpoint } from '#bedside/alarms';
import type { AlarmTone } from '#bedside/contract';
import { alarmLocalization } from '#bedside/strings';
import { useAsyncLoader } from '#platform/loading';
import { RivuzeToggleSwitch } from '#ui/buttons';
import { IcoToneSettings } from '#ui/icons';
import { RowLine } from '#ui/lists';

import { logSheetShown } from './formEvents';
import { FormRow } from './FormRow';
import { RowLink } from './RowLink';
import { ToneInformation } from './tones/ToneInformation';
import { ToneSheet } from './tones/ToneSheet';

const { getString } = alarmLocalization;

interface ToneSelectionProps {
  endpoint: Endpoint;
  /** The selected tone. Undefined for the device's default. */
  tone?: Pick<AlarmTone, 'id' | 'displayName'>;
  onSelect: (tone: AlarmTone) => void;
  /** The prefix of the event names, such as "create-alarm". */
  alarmOperationType: string;
  /** Whether the alarm has a sound. Without a handler, there is no switch. */
  isToggleEnabled?: boolean;
  onToggle?: (isOn: boolean) => void;
}

/** Loads the tones that the device offers. */
function useTones({ deviceSerialNumber, deviceType }: Endpoint) {
  const { notificationsApi } = servicesOf(useAlarmsRegistration());
  return useAsyncLoader(
    useCallback(
      () => notificationsApi.getAvailableTones(deviceSerialNumber, deviceType),
      [notificationsApi, deviceSerialNumber, deviceType],
    ),
  );
}

/** The row for the alarm's sound. It opens the device's tones, with samples. */
export function ToneSelection(props: ToneSelectionProps) {
  const { endpoint, tone, onSelect, alarmOperationType, isToggleEnabled = true, onToggle } = props;
  const [open, setOpen] = useState<'tones' | 'information'>();
  const { value: tones, error, reload } = useTones(endpoint);
  const title = getString('alarm_form_tone_title');
  const close = () => setOpen(undefined);

  return (
    <View>
      <FormRow
        icon={<IcoToneSettings />}
        title={title}
        onPressTitle={() => setOpen('information')}
        description={
          isToggleEnabled && (
            <RowLink
              text={describe(tone)}
              name={getString('alarm_form_tone_modal_title')}
              onPress={() => setOpen('tones')}
            />
          )
        }
      >
        {onToggle && (
          <RivuzeToggleSwitch
            accessibilityLabel={title}
            value={isToggleEnabled}
            allowForceUpdates
            onValueChange={onToggle}
          />
        )}
      </FormRow>
      <RowLine />
      <ToneSheet
        isOpen={open === 'tones'}
        onClose={close}
        tones={error ? [] : tones}
        tryAgain={reload}
        selectedId={tone?.id}
        onSelect={onSelect}
        onShown={() =>
          logSheetShown({
            eventDescription: 'Tone Selection info modal shown',
            objectName: `${alarmOperationType}-set-tone-modal-open`,
            objectValue: getString('alarm_form_tone_modal_title'),
          })
        }
      />
      <ToneInformation
        isOpen={open === 'information'}
        onClose={close}
        alarmOperationType={alarmOperationType}
      />
    </View>
  );
}

/** Names the tone. One without a name of its own stands for the device's default. */
const describe = (tone: ToneSelectionProps['tone']) =>
  tone && tone.displayName !== getString('default_alarm_tone_display_name')
    ? getString('alarm_form_tone_description', { toneName: tone.displayName })
    : getString('alarm_form_default_tone_description');
