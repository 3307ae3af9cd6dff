import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import { WebView } from 'react-native-webview';

import { type NativeWebViewProps, REFUSED } from './NativeWebViewProps';

/** The library hands what isn't on its own list to other applications. `mayLoad` decides instead. */
const EVERY_ORIGIN = ['*'];

const drawNothing = () => <View />;

/** The one place where the web view library is mounted. */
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
  // The library reports an error page as loaded, too.
  const hasFailed = useRef(false);
  useImperativeHandle(
    ref,
    () => ({ goBack: () => view.current?.goBack(), reload: () => view.current?.reload() }),
    [],
  );

  // Android doesn't ask about the first address.
  const isRefused = !mayLoad(uri);
  const reportRefusal = useEffectEvent(() => onError?.(REFUSED));
  useEffect(() => {
    if (isRefused) reportRefusal();
  }, [isRefused, uri]);

  if (isRefused) return <View {...rest} style={style} />;

  return (
    <WebView
      {...rest}
      ref={view}
      source={{ uri }}
      containerStyle={style}
      originWhitelist={EVERY_ORIGIN}
      // A link to a new window would pass by `mayLoad`.
      setSupportMultipleWindows={false}
      sharedCookiesEnabled
      renderError={drawNothing}
      onShouldStartLoadWithRequest={({ url }) => mayLoad(url)}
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
