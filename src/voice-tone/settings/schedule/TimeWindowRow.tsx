import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { isAndroid } from '#native';
import { RivuzeTimePicker } from '#ui/pickers';
import { RivuzeDefaultButton, RivuzeLinkButton } from '#ui/second-generation';
import { formatTime } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { vbmL10n } from '../../strings';
import { DEFAULT_END_HOUR, DEFAULT_START_HOUR, type EditedWindow } from './schedule';

const { getString } = vbmL10n;

interface TimeWindowRowProps {
  window: EditedWindow;
  disabled: boolean;
  onChange: (times: Partial<EditedWindow>) => void;
  onRemove: () => void;
}

const ENDS = [
  { name: 'start', title: getString('schedule_picker_start'), hour: DEFAULT_START_HOUR },
  { name: 'end', title: getString('schedule_picker_end'), hour: DEFAULT_END_HOUR },
] as const;

/** Two times of day. Their pickers are a dialog on Android, and wheels under the row elsewhere. */
export function TimeWindowRow({ window, disabled, onChange, onRemove }: TimeWindowRowProps) {
  const [open, setOpen] = useState<(typeof ENDS)[number] | null>(null);

  function press(end: (typeof ENDS)[number]) {
    if (open === end) return setOpen(null);
    setOpen(end);
    // Wheels already show a time, so it's set at once: people who agree with it don't turn them.
    if (!isAndroid() && !window[end.name]) onChange({ [end.name]: { hour: end.hour, minute: 0 } });
  }

  return (
    <View style={styles.window}>
      <View style={styles.times}>
        {ENDS.map((end) => {
          const time = window[end.name];
          const text = time ? formatTime(time) : getString('schedule_picker_time_not_set');
          return (
            <View key={end.name} style={styles.time}>
              <RivuzeText style={styles.title}>{end.title}</RivuzeText>
              <RivuzeDefaultButton
                size="medium"
                title={text}
                accessibilityLabel={`${end.title} ${text}`}
                disabled={disabled}
                onPress={() => press(end)}
              />
            </View>
          );
        })}
      </View>
      {open && !disabled && (
        <RivuzeTimePicker
          key={open.name}
          accessibilityLabel={open.title}
          {...(window[open.name] ?? { hour: open.hour, minute: 0 })}
          onTimeSelected={(time) => {
            onChange({ [open.name]: time });
            if (isAndroid()) setOpen(null);
          }}
          onDismiss={() => setOpen(null)}
        />
      )}
      <RivuzeLinkButton
        size="small"
        text={getString('schedule_picker_remove')}
        disabled={disabled}
        onPress={onRemove}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  window: { gap: rivuzeSpacing.base },
  times: { flexDirection: 'row', gap: rivuzeSpacing.base },
  time: { flex: 1, gap: rivuzeSpacing.tiny },
  title: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.secondaryText },
});
