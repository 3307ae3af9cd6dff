import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { WebView } from 'react-native-webview';

import type { NativeBodyModelProps } from './BodyModelProps';
import { useModelPage } from './useModelPage';

const ITSELF_ALONE = ['about:blank'];

/** A three-dimensional body. Swiping sideways turns it. */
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
          // This lets the page around the model scroll with a vertical swipe.
          scrollEnabled={false}
          overScrollMode="never"
          style={styles.page}
          onMessage={({ nativeEvent }) => hear(nativeEvent.data)}
          // The phone ends the page when the application sleeps, so it's loaded again.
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
