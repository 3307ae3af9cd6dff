import { type CSSProperties, useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import type { NativeBodyModelProps } from './BodyModelProps';
import { useModelPage } from './useModelPage';

const FILLING: CSSProperties = { position: 'absolute', width: '100%', height: '100%', border: 0 };

/** Shows the same page as on a phone, in a frame that is only allowed to draw. */
export function NativeBodyModel(props: NativeBodyModelProps) {
  const { isStill = false, accessibilityLabel, style, testID } = props;
  const { page, hear } = useModelPage(props);
  const frame = useRef<HTMLIFrameElement>(null);

  const listen = useEffectEvent(({ source, data }: MessageEvent) => {
    if (source && source === frame.current?.contentWindow) hear(data);
  });
  useEffect(() => {
    const listener = (event: MessageEvent) => listen(event);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);

  return (
    <View style={[style, isStill && styles.still]} testID={testID} aria-hidden={isStill}>
      {page !== undefined && (
        <iframe
          ref={frame}
          title={accessibilityLabel}
          srcDoc={page}
          sandbox="allow-scripts"
          tabIndex={isStill ? -1 : undefined}
          style={FILLING}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ still: { pointerEvents: 'none' } });
