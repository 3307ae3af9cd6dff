/*
 * Lays out points as rows, each with an icon in a round badge beside a title and a description.
 */
import { StyleSheet, View } from 'react-native';

import type { Icon } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

interface IconPoint {
  icon: Icon;
  title: string;
  description: string;
}

export function RivuzeIconList({ listItems }: { listItems: readonly IconPoint[] }) {
  // Titles serve as keys, so two points in one list mustn't share one. "accessible" joins a row
  // into a single element for screen readers, which then read title and description together. The
  // icon is renamed to Sign because JSX takes a lowercase tag for a built-in element.
  return (
    <View style={styles.list}>
      {listItems.map(({ icon: Sign, title, description }) => (
        <View key={title} accessible style={styles.point}>
          <View style={styles.badge}>
            <Sign width={rivuzeSpacing.base} />
          </View>
          <View style={styles.texts}>
            <RivuzeText style={rivuzeFontsV2.h5}>{title}</RivuzeText>
            <RivuzeText>{description}</RivuzeText>
          </View>
        </View>
      ))}
    </View>
  );
}

/**
 * The texts take the width that the badge leaves, so long descriptions wrap beside it.
 */
const styles = StyleSheet.create({
  list: { gap: rivuzeSpacing.base },
  point: { flexDirection: 'row', alignItems: 'flex-start', gap: rivuzeSpacing.base },
  badge: {
    width: rivuzeSpacing.large,
    height: rivuzeSpacing.large,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: rivuzeSpacing.base,
    backgroundColor: rivuzeColorsV2.brand100,
  },
  texts: { flex: 1, gap: rivuzeSpacing.tiny },
});
