import { useFlashListContext } from '@shopify/flash-list';
import { type Ref, use, useMemo } from 'react';
import {
  type LayoutChangeEvent,
  StyleSheet,
  View,
  type ViewInstance,
  type ViewProps,
} from 'react-native';

import { PageRoomContext } from '#ui/first-view';

interface FlashListRowProps extends ViewProps {
  index: number;
  ref?: Ref<ViewInstance>;
}

/**
 * The `CellRendererComponent` of a list whose entries can disappear. A row's size arrives slightly
 * after it was drawn, and FlashList throws if the list has become too short for that row meanwhile.
 */
export function FlashListRow({ index, onLayout, ...props }: FlashListRowProps) {
  const list = useFlashListContext();
  const pageRoom = use(PageRoomContext);
  const top = StyleSheet.flatten(props.style)?.top;
  const rowsAbove = typeof top === 'number' ? top : 0;
  const room = useMemo(
    () => pageRoom && { ...pageRoom, start: pageRoom.start + rowsAbove },
    [pageRoom, rowsAbove],
  );

  function reportSize(event: LayoutChangeEvent) {
    if (list?.getRef()?.getLayout(index)) onLayout?.(event);
  }

  return (
    <PageRoomContext value={room}>
      <View {...props} onLayout={reportSize} />
    </PageRoomContext>
  );
}
