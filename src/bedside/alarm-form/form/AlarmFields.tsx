import { StyleSheet } from 'react-native';

import { useDeviceSettings, type Endpoint } from '#bedside/alarms';
import { alarmLocalization } from '#bedside/strings';
import { RowList } from '#ui/lists';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { SmartAlarmSettingsItem, WakeUpLightSettingsItem } from '../parts/settingsItems';
import { ToneSelection } from '../parts/ToneSelection';
import { DateRow } from './DateRow';
import { describeRinging } from './describeRinging';
import { logToggle } from './logToggle';
import { RepeatRow } from './RepeatRow';
import { TimeButton } from './TimeButton';
import type { AlarmForm } from './useAlarmForm';

const { getString } = alarmLocalization;

interface AlarmFieldsProps {
  endpoint: Endpoint;
  form: AlarmForm;
  alarmOperationType: string;
}

/** The fields of an alarm, and a text that describes its ringing. */
export function AlarmFields({ endpoint, form, alarmOperationType }: AlarmFieldsProps) {
  const settings = useDeviceSettings(endpoint);
  const { tone, light, smart, recurrence } = form.input;
  const ringing = form.staysOff
    ? getString('alarm_form_stays_off')
    : describeRinging(form.input, settings);

  function switchSound(isOn: boolean) {
    logToggle(`${alarmOperationType}-sound-toggle`, getString('alarm_form_tone_title'), isOn);
    form.switchSound(isOn);
  }

  return (
    <>
      <TimeButton dateTime={form.input.dateTime} onPick={form.pickTime} />
      {!!ringing && <RivuzeText style={styles.summary}>{ringing}</RivuzeText>}
      <RowList>
        {!recurrence && <DateRow form={form} />}
        <RepeatRow form={form} alarmOperationType={alarmOperationType} />
        <ToneSelection
          endpoint={endpoint}
          tone={tone && { id: tone.assetId, displayName: tone.displayName }}
          onSelect={form.chooseTone}
          alarmOperationType={alarmOperationType}
          isToggleEnabled={tone !== undefined}
          onToggle={switchSound}
        />
        <SmartAlarmSettingsItem value={smart} onChange={form.switchSmart} />
        <WakeUpLightSettingsItem value={light} onChange={form.switchLight} />
      </RowList>
      <RivuzeText style={styles.hint}>{getString('alarm_form_default_settings_info')}</RivuzeText>
    </>
  );
}

const styles = StyleSheet.create({
  summary: {
    ...rivuzeFontsV2.base,
    marginHorizontal: rivuzeSpacing.outsideGutter,
    color: rivuzeColorsV2.secondaryText,
    textAlign: 'center',
  },
  hint: {
    ...rivuzeFontsV2.small,
    marginHorizontal: rivuzeSpacing.outsideGutter,
    color: rivuzeColorsV2.secondaryText,
  },
});
