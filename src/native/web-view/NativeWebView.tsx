import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { View } from 'react-native';
import { WebView } from 'react-native-webview';

import { type NativeWebViewProps, REFUSED } from './NativeWebViewProps';

/**
 * The library would open other origins in other applications, so all are allowed here, and
 * `mayLoad` decides.
 */
const EVERY_ORIGIN = ['*'];

const drawNothing = () => <View />;

/** Shows a web page. The web view library is only used here. */
export function NativeWebView({
  ref,
  source: { uri },
  mayLoad = () => true,
  onNavigationStateChange,
  onLoadStart,
  onLoad,
  onError,
  style,
  ...rest
}: NativeWebViewProps) {
  const view = useRef<WebView>(null);
  // Whether loading has failed. The library reports an error page as loaded too.
  const hasFailed = useRef(false);
  const [showings, setShowings] = useState(0);
  const showAnew = () => setShowings((count) => count + 1);
  useImperativeHandle(
    ref,
    () => ({ goBack: () => view.current?.goBack(), reload: () => view.current?.reload() }),
    [],
  );

  // The first address is checked here, as Android doesn't ask about it.
  const isRefused = !mayLoad(uri);
  const reportRefusal = useEffectEvent(() => onError?.(REFUSED));
  useEffect(() => {
    if (isRefused) reportRefusal();
  }, [isRefused, uri]);

  if (isRefused) return <View {...rest} style={style} />;

  return (
    <WebView
      {...rest}
      key={showings}
      ref={view}
      source={{ uri }}
      containerStyle={style}
      originWhitelist={EVERY_ORIGIN}
      // Otherwise, links that open a new window would bypass `mayLoad`.
      setSupportMultipleWindows={false}
      // The phone ends the page when the application sleeps, so it's loaded again.
      onContentProcessDidTerminate={showAnew}
      onRenderProcessGone={showAnew}
      renderError={drawNothing}
      // iOS asks about the frames within a page, too, and only iOS tells which ones these are.
      onShouldStartLoadWithRequest={({ url, isTopFrame }) => isTopFrame === false || mayLoad(url)}
      onNavigationStateChange={({ url, title, canGoBack, loading }) =>
        onNavigationStateChange?.({ url, title, canGoBack, loading })
      }
      onLoadStart={() => onLoadStart?.()}
      onLoad={() => {
        if (!hasFailed.current) onLoad?.();
        hasFailed.current = false;
      }}
      onError={({ nativeEvent: { description } }) => onError?.({ description })}
      onHttpError={({ nativeEvent: { description, statusCode } }) => {
        hasFailed.current = true;
        onError?.({ description, statusCode });
      }}
    />
  );
}
