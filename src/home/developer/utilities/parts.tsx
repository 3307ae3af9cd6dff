import { useState, type PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { RivuzeSectionHeaderEmphasized } from '#ui/headers';
import { RivuzeDeveloperTextField } from '#ui/pages';
import { RivuzeDefaultButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import { minTouchSize, rivuzeSpacing } from '#ui/tokens';

export function Block({ title, children }: PropsWithChildren<{ title?: string }>) {
  return (
    <>
      {!!title && <RivuzeSectionHeaderEmphasized title={title} />}
      <View style={styles.block}>{children}</View>
    </>
  );
}

/** Buttons side by side, as far as they fit. */
export function Buttons({ actions }: { actions: Record<string, () => void> }) {
  return (
    <View style={[styles.row, styles.wrapping]}>
      {Object.entries(actions).map(([title, onPress]) => (
        <RivuzeDefaultButton key={title} size="small" title={title} onPress={onPress} />
      ))}
    </View>
  );
}

interface NumberFieldProps {
  label: string;
  initial: number;
  /**
   * Called with the whole number at the beginning of the text. Gives the number that now counts.
   */
  onChange: (value: number) => number;
}

export function NumberField({ label, initial, onChange }: NumberFieldProps) {
  const [text, setText] = useState(String(initial));

  function read(typed: string) {
    const value = Number.parseInt(typed, 10);
    setText(Number.isNaN(value) ? '' : String(onChange(value)));
  }

  return (
    <View style={styles.row}>
      <RivuzeText style={styles.label}>{label}</RivuzeText>
      <View style={styles.field}>
        <RivuzeDeveloperTextField
          label={label}
          inputMode="numeric"
          value={text}
          onChangeText={read}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: {
    gap: rivuzeSpacing.base,
    paddingVertical: rivuzeSpacing.base,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: rivuzeSpacing.small },
  wrapping: { flexWrap: 'wrap' },
  label: { flex: 1 },
  field: { width: 2 * minTouchSize },
});
