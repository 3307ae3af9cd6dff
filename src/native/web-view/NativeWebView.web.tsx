import {
  type CSSProperties,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { StyleSheet, View } from 'react-native';

import { catchVisits } from './catchVisits.web';
import { createBrowsing } from './createBrowsing.web';
import type { Page } from './fetchPage.web';
import type { NativeWebViewProps } from './NativeWebViewProps';

const FILLING: CSSProperties = { position: 'absolute', width: '100%', height: '100%', border: 0 };

/**
 * A frame that shows the simulated hosts' pages, without their scripts. It has the page's title,
 * and the page's address as `data-address`. Tests find the page in its `contentDocument`.
 */
export function NativeWebView(props: NativeWebViewProps) {
  const { ref, source, style, testID, accessibilityLabel } = props;
  const [page, setPage] = useState<Page>();
  const [browsing] = useState(() => createBrowsing(setPage));
  const frame = useRef<HTMLIFrameElement>(null);

  useLayoutEffect(() => browsing.reportTo(props));
  useImperativeHandle(ref, () => browsing, [browsing]);

  useEffect(() => {
    browsing.start(source.uri);
    return browsing.stop;
  }, [browsing, source.uri]);

  function watchPage() {
    const shown = frame.current?.contentDocument;
    if (shown && page) catchVisits(shown, page.url, browsing.follow);
  }

  // The tests' frame has its page at once, and a browser's only when it has loaded.
  useLayoutEffect(watchPage);

  return (
    <View style={[styles.view, style]} testID={testID}>
      {page && (
        <iframe
          key={page.url}
          ref={frame}
          title={accessibilityLabel ?? (page.title || 'Web page')}
          data-address={page.url}
          srcDoc={page.html}
          sandbox="allow-same-origin allow-forms"
          style={FILLING}
          onLoad={watchPage}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ view: { flex: 1 } });
