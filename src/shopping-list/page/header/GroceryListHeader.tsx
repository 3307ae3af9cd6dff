/*
 * Lays out the top bar: a back button where the page handle calls for one, then the title, then
 * whatever the caller passes as children. Without children the title simply takes the remaining
 * width.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useOptionalPageHandle } from '#core/navigation';
import { getString } from '#shopping-list/strings';
import {
  RivuzeHeaderBackButton,
  rivuzeHeaderBarStyles,
  RivuzeHeaderChildText,
  shouldShowBackButton,
} from '#ui/headers';
import { rivuzeSpacing } from '#ui/tokens';

/** The title at the left, and the page's actions opposite. */
export function GroceryListHeader({ children }: { children: ReactNode }) {
  // The handle can be missing, hence the optional access to `goBack` below.
  const page = useOptionalPageHandle();

  return (
    <View style={[rivuzeHeaderBarStyles.topHeader, styles.bar]}>
      {shouldShowBackButton(page) && <RivuzeHeaderBackButton onPress={page?.goBack} />}
      <View style={styles.title}>
        <RivuzeHeaderChildText title={getString('grocery_list_title')} style={styles.titleText} />
      </View>
      {children}
    </View>
  );
}

/**
 * `flex: 1` lets the title fill the free space, which pushes the actions to the far edge.
 */
const styles = StyleSheet.create({
  bar: { gap: rivuzeSpacing.base },
  title: { flex: 1 },
  titleText: { textAlign: 'left' },
});
