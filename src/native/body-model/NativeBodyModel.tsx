import { useState } from 'react';
import { type GestureResponderHandlers, StyleSheet, View } from 'react-native';
import { WebView } from 'react-native-webview';

import type { NativeBodyModelProps } from './BodyModelProps';
import { useModelPage } from './useModelPage';

const ITSELF_ALONE = ['about:blank'];

/** How far a finger has to move sideways to turn the body instead of scrolling the page. */
const TURN_DISTANCE = 5;

/**
 * Keeps a finger that turns the body with it. Android would scroll the page around as soon as the
 * finger strays a little up or down.
 */
function createTurnHandlers(): GestureResponderHandlers {
  let start = { pageX: 0, pageY: 0 };

  return {
    onStartShouldSetResponder({ nativeEvent }) {
      start = nativeEvent;
      return false;
    },
    onMoveShouldSetResponder({ nativeEvent: { pageX, pageY } }) {
      const aside = Math.abs(pageX - start.pageX);
      return aside > TURN_DISTANCE && aside > Math.abs(pageY - start.pageY);
    },
    // "True" tells Android's scroll view to leave the finger alone.
    onResponderGrant: () => true,
    onResponderTerminationRequest: () => false,
  };
}

/** A three-dimensional body. Swiping sideways turns it. */
export function NativeBodyModel(props: NativeBodyModelProps) {
  const { isStill = false, style, testID } = props;
  const { page, hear } = useModelPage(props);
  const [showings, setShowings] = useState(0);
  const showAnew = () => setShowings((count) => count + 1);
  const [turnHandlers] = useState(createTurnHandlers);

  return (
    <View style={[style, isStill && styles.still]} testID={testID} aria-hidden={isStill}>
      {page !== undefined && (
        <WebView
          {...turnHandlers}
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
