import { StyleSheet, View } from 'react-native';

import { rivuzeSpacing } from '#ui/tokens';

import { RivuzeBottomSheet, type RivuzeBottomSheetProps } from './RivuzeBottomSheet';
import { RivuzeOverflowBottomSheet } from './RivuzeOverflowBottomSheet';

interface RivuzeBaseModalProps extends RivuzeBottomSheetProps {
  type?: 'normal' | 'overflow';
}

/** The offset that undoes the modal's inner margins, for a picture. */
export function getBaseModalHorizontalPadding(type: string | undefined): number {
  if (type === 'normal') return rivuzeSpacing.small;
  return type === 'overflow' ? rivuzeSpacing.medium : 0;
}

/** A sheet with the kit's inner margins. */
export function RivuzeBaseModal({ type, children, ...sheet }: RivuzeBaseModalProps) {
  const isOverflow = type === 'overflow';
  const Sheet = isOverflow ? RivuzeOverflowBottomSheet : RivuzeBottomSheet;

  return (
    <Sheet {...sheet}>
      <View style={isOverflow ? styles.overflow : styles.normal}>{children}</View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  normal: {
    paddingHorizontal: getBaseModalHorizontalPadding('normal'),
    paddingVertical: rivuzeSpacing.small,
  },
  overflow: {
    paddingHorizontal: getBaseModalHorizontalPadding('overflow'),
    paddingVertical: rivuzeSpacing.large,
  },
});
