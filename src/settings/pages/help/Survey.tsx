import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { NativeWebView, type NativeWebViewHandle } from '#native/web-view';
import { useAskAgain } from '#platform/loading';
import { recordSuccessRate } from '#platform/metrics';
import { RivuzeStaticSizeLoadingSpinner } from '#ui/loading';
import { isHttpsAddress, RivuzeFullPageErrorMessage } from '#ui/pages';

import { isThankYouPage, readSessionId } from './surveyAddresses';

export interface SurveyHandle {
  /** False if there is no page to go back to. */
  stepBack(): boolean;
}

interface SurveyProps {
  ref: Ref<SurveyHandle>;
  uri: string;
  /** May be called more than once for one form. */
  onSent: (sessionId: string | undefined) => void;
}

export function SurveySpinner() {
  return (
    <View style={styles.spinner} testID="pallikWebViewLoadingSpinner">
      <RivuzeStaticSizeLoadingSpinner visible />
    </View>
  );
}

export function Survey({ ref, uri, onSent }: SurveyProps) {
  const [status, setStatus] = useState<'opening' | 'shown' | 'failed'>('opening');
  const view = useRef<NativeWebViewHandle>(null);
  const webViewCanGoBack = useRef(false);

  useImperativeHandle(ref, () => ({
    stepBack() {
      if (!view.current || !webViewCanGoBack.current) return false;
      view.current.goBack();
      return true;
    },
  }));

  function settle(outcome: 'shown' | 'failed') {
    recordSuccessRate('pallikProvideFeedback', outcome === 'shown' ? 1 : 0);
    setStatus(outcome);
  }

  const tryAgain = () => setStatus('opening');
  useAskAgain(status === 'failed' ? 'failed' : undefined, tryAgain);

  if (status === 'failed') return <RivuzeFullPageErrorMessage onPressTryAgain={tryAgain} />;
  return (
    <View style={styles.fill}>
      <NativeWebView
        ref={view}
        source={{ uri }}
        mayLoad={isHttpsAddress}
        onNavigationStateChange={({ url, canGoBack }) => {
          // Behind the thanks lies a form that has been sent.
          webViewCanGoBack.current = canGoBack && !isThankYouPage(url);
          if (isThankYouPage(url)) onSent(readSessionId(url));
        }}
        onLoad={() => settle('shown')}
        onError={() => settle('failed')}
        style={styles.fill}
      />
      {status === 'opening' && (
        <View style={StyleSheet.absoluteFill}>
          <SurveySpinner />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  spinner: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
