import { useFlashListContext } from '@shopify/flash-list';
import type { Ref } from 'react';
import { type LayoutChangeEvent, View, type ViewProps } from 'react-native';

interface FlashListRowProps extends ViewProps {
  index: number;
  ref?: Ref<View>;
}

/**
 * The `CellRendererComponent` of a list whose entries can go. A row's size arrives a moment after
 * it was drawn, and FlashList throws if the list has become too short for that row in between.
 */
export function FlashListRow({ index, onLayout, ...props }: FlashListRowProps) {
  const list = useFlashListContext();

  function reportSize(event: LayoutChangeEvent) {
    if (list?.getRef()?.getLayout(index)) onLayout?.(event);
  }

  return <View {...props} onLayout={reportSize} />;
}
