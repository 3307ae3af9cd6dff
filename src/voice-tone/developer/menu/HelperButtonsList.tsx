/*
 * Turns plain descriptions of buttons, switches and text lines into the rows of a developers'
 * menu. Callers pass sections as data, and the type field of an item decides how it is drawn.
 * Nothing is stored here: presses and switch changes go straight to the caller's functions, and
 * new values come in with the next sections.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { RivuzeButtonTextStandard, RivuzeToggleSwitch } from '#ui/buttons';
import { RivuzeSectionHeaderEmphasized } from '#ui/headers';
import { RivuzeText } from '#ui/text';
import { rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

/**
 * The type field tells the kinds apart. A new kind needs its own case in HelperItem, which has no
 * fallback.
 */
type DebugToolItem =
  | { type: 'ListItemButton'; testID: string; title: string; onPress: () => void }
  | {
      type: 'ToggleSwitch';
      testID: string;
      name: string;
      value: boolean;
      onValueChange: (value: boolean) => void;
    }
  | { type: 'ListItemText'; name: string; value: string };

export interface DebugToolSection {
  /**
   * Also serves as the section's React key, so it must be unique within a list.
   */
  title: string;
  data: readonly DebugToolItem[];
}

/**
 * The name takes all the free width, which pushes the control or text to the end of the row.
 */
function Row({ name, children }: PropsWithChildren<{ name: string }>) {
  return (
    <View style={styles.row}>
      <RivuzeText style={styles.name}>{name}</RivuzeText>
      {children}
    </View>
  );
}

function HelperItem({ item }: { item: DebugToolItem }) {
  switch (item.type) {
    case 'ListItemButton':
      return <RivuzeButtonTextStandard {...item} buttonStyle={styles.button} />;
    case 'ToggleSwitch':
      return (
        <Row name={item.name}>
          <RivuzeToggleSwitch {...item} allowForceUpdates accessibilityLabel={item.name} />
        </Row>
      );
    case 'ListItemText':
      return (
        <Row name={item.name}>
          <RivuzeText>{item.value}</RivuzeText>
        </Row>
      );
  }
}

/**
 * Items are keyed by their position, so a section should keep its items in a fixed order.
 */
export function HelperButtonsList({ sections }: { sections: readonly DebugToolSection[] }) {
  return sections.map(({ title, data }) => (
    <View key={title}>
      <RivuzeSectionHeaderEmphasized title={title} />
      <View style={styles.items}>
        {data.map((item, index) => (
          <HelperItem key={index} item={item} />
        ))}
      </View>
    </View>
  ));
}

const styles = StyleSheet.create({
  items: { gap: rivuzeSpacing.base, paddingVertical: rivuzeSpacing.base },
  button: { marginHorizontal: rivuzeSpacing.outsideGutter },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.small,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
  },
  name: { ...rivuzeFontsV2.h5, flex: 1 },
});
