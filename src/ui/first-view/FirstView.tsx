import { use, useState } from 'react';
import { View, type ViewProps } from 'react-native';

import { PageRoomContext } from './PageRoom';

/**
 * Fills what the screen shows of a page before anybody scrolls, so that whatever follows begins below
 * the screen. It stands directly in the page's content or is a list's entry.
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
