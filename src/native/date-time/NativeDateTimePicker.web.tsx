import { type CSSProperties, useState } from 'react';
import { Modal, Pressable, StyleSheet, Text, View } from 'react-native';

import { isAndroid } from '#native';

import type { NativeDateTimePickerProps } from './NativeDateTimePickerProps';

const FIELDS = {
  date: { type: 'date', label: 'Date' },
  time: { type: 'time', label: 'Time' },
  datetime: { type: 'datetime-local', label: 'Date and time' },
};

// The system draws these pickers with its own colors and fonts.
const FIELD: CSSProperties = {
  boxSizing: 'border-box',
  width: '100%',
  height: 56,
  padding: '0 16px',
  border: 0,
  borderRadius: 8,
  background: '#7676801f',
  font: '20px system-ui, sans-serif',
};

/**
 * The browser's own field. To look like iOS it's part of the page, and for Android it's in a dialog
 * with "Cancel" and "OK".
 */
export function NativeDateTimePicker(props: NativeDateTimePickerProps) {
  const { mode, value, minimum, maximum, onPick, onDismiss, style, testID } = props;
  const label = props.accessibilityLabel ?? FIELDS[mode].label;

  // The typed text. It stays even if the date is incomplete, until the caller's value changes.
  const [typed, setTyped] = useState<{ over: string; text: string }>();
  if (typed && typed.over !== value) setTyped(undefined);
  const text = typed?.text ?? value;
  const mayPick = (candidate: string) =>
    candidate !== '' && candidate >= (minimum ?? candidate) && candidate <= (maximum ?? candidate);

  const field = (
    <input
      type={FIELDS[mode].type}
      aria-label={label}
      data-testid={testID}
      value={text}
      min={minimum}
      max={maximum}
      style={FIELD}
      onChange={({ target }) => {
        setTyped({ over: value, text: target.value });
        if (!isAndroid() && mayPick(target.value)) onPick(target.value);
      }}
      onBlur={() => !isAndroid() && setTyped(undefined)}
    />
  );
  if (!isAndroid()) return <View style={style}>{field}</View>;

  return (
    <Modal transparent onRequestClose={onDismiss}>
      <View style={styles.scrim}>
        <View style={styles.dialog}>
          <Text style={styles.title}>{label}</Text>
          {field}
          <View style={styles.answers}>
            <Answer title="Cancel" onPress={onDismiss} />
            <Answer title="OK" disabled={!mayPick(text)} onPress={() => onPick(text)} />
          </View>
        </View>
      </View>
    </Modal>
  );
}

function Answer({ title, ...rest }: { title: string; disabled?: boolean; onPress?: () => void }) {
  return (
    <Pressable role="button" style={[styles.answer, rest.disabled && styles.disabled]} {...rest}>
      <Text style={styles.answerText}>{title}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  scrim: { flex: 1, justifyContent: 'center', padding: 24, backgroundColor: '#00000066' },
  dialog: { gap: 16, padding: 24, paddingBottom: 12, borderRadius: 28, backgroundColor: 'white' },
  title: { fontSize: 20 },
  answers: { flexDirection: 'row', justifyContent: 'flex-end' },
  answer: { justifyContent: 'center', height: 48, paddingHorizontal: 16 },
  answerText: { fontSize: 15, fontWeight: '600', color: '#006a63' },
  disabled: { opacity: 0.44 },
});
