import { use, useState } from 'react';
import { View, type ViewProps } from 'react-native';

import { PageRoomContext } from './PageRoom';

/**
 * Fills the visible part of a page before any scrolling, so that later content begins below the
 * screen. Put it directly into the page's content, or use it as a list's entry.
 */
export function FirstView({ style, ...props }: ViewProps) {
  const room = use(PageRoomContext);
  const [top, setTop] = useState(0);
  const minHeight = room && room.end - Math.max(top, room.start);

  return (
    <View
      {...props}
      onLayout={({ nativeEvent }) => setTop(nativeEvent.layout.y)}
      style={[{ minHeight }, style]}
    />
  );
}
