import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { rivuzeSpacing } from '#ui/tokens';

interface RivuzeHeroCardLayoutProps {
  leftContent: ReactNode;
  /** One element, or a list of them with a row for each. */
  rightContent?: ReactNode;
}

/**
 * The layout of a hero card: two thirds for the score, and one third for the figures beside it, or
 * more if they need it.
 */
export function RivuzeHeroCardLayout({ leftContent, rightContent }: RivuzeHeroCardLayoutProps) {
  return (
    <View style={styles.row}>
      <View style={styles.left}>
        <View style={styles.clearOfTheFigures}>{leftContent}</View>
      </View>
      <View style={styles.right}>{Children.toArray(rightContent)}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
  left: { flex: 1 },
  clearOfTheFigures: { marginEnd: rivuzeSpacing.base },
  right: { minWidth: '33.3%', maxWidth: '50%', alignItems: 'stretch', gap: rivuzeSpacing.medium },
});
