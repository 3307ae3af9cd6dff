// The building blocks of the gallery's pages.

import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

interface SectionProps {
  title: string;
  note?: string;
  children: ReactNode;
}

/** A section for one component or topic. */
export function Section({ title, note, children }: SectionProps) {
  return (
    <View role="region" aria-label={title} style={styles.section}>
      <View>
        <RivuzeText role="heading" aria-level={2} style={styles.title}>
          {title}
        </RivuzeText>
        {note !== undefined && <RivuzeText style={styles.note}>{note}</RivuzeText>}
      </View>
      {children}
    </View>
  );
}

interface ExampleProps {
  label?: string;
  /** Whether it uses the full width, for components with their own margins. */
  fullWidth?: boolean;
  /** Whether it has the feed's background, for components that are white themselves. */
  tinted?: boolean;
  children: ReactNode;
}

/** An example of one state of a component. */
export function Example({ label, fullWidth, tinted, children }: ExampleProps) {
  return (
    <View style={styles.stack}>
      {label !== undefined && <RivuzeText style={styles.label}>{label}</RivuzeText>}
      <View
        style={[
          styles.stack,
          (fullWidth || tinted) && styles.edgeToEdge,
          tinted && styles.tinted,
          tinted && !fullWidth && styles.gutters,
        ]}
      >
        {children}
      </View>
    </View>
  );
}

/** Places its children side by side, as far as there is room. */
export function Row({ children }: { children: ReactNode }) {
  return <View style={styles.row}>{children}</View>;
}

const styles = StyleSheet.create({
  section: {
    gap: rivuzeSpacing.base,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingTop: rivuzeSpacing.medium,
    paddingBottom: rivuzeSpacing.small,
  },
  title: { ...rivuzeFontsV2.h4, color: rivuzeColorsV2.brandText },
  note: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.core800 },
  label: { ...rivuzeFontsV2.h6, color: rivuzeColorsV2.core800 },
  stack: { gap: rivuzeSpacing.small },
  edgeToEdge: { marginHorizontal: -rivuzeSpacing.outsideGutter },
  tinted: {
    paddingVertical: rivuzeSpacing.base,
    backgroundColor: rivuzeColorsV2.alternateBackground,
  },
  gutters: { paddingHorizontal: rivuzeSpacing.outsideGutter },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: rivuzeSpacing.small },
});
