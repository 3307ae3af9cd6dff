import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { WebView } from 'react-native-webview';

import type { NativeBodyModelProps } from './BodyModelProps';
import { useModelPage } from './useModelPage';

const ITSELF_ALONE = ['about:blank'];

/** A body in three dimensions, which a swipe across turns. */
export function NativeBodyModel(props: NativeBodyModelProps) {
  const { isStill = false, style, testID } = props;
  const { page, hear } = useModelPage(props);
  const [showings, setShowings] = useState(0);
  const showAnew = () => setShowings((count) => count + 1);

  return (
    <View style={[style, isStill && styles.still]} testID={testID} aria-hidden={isStill}>
      {page !== undefined && (
        <WebView
          key={showings}
          source={{ html: page }}
          originWhitelist={ITSELF_ALONE}
          setSupportMultipleWindows={false}
          // A swipe up belongs to the page around it.
          scrollEnabled={false}
          overScrollMode="never"
          style={styles.page}
          onMessage={({ nativeEvent }) => hear(nativeEvent.data)}
          // The phone ends the drawing of what it puts to sleep.
          onContentProcessDidTerminate={showAnew}
          onRenderProcessGone={showAnew}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  still: { pointerEvents: 'none' },
  page: { flex: 1, backgroundColor: 'transparent' },
});
