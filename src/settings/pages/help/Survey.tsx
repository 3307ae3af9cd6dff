import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { isIOS } from '#native';
import { NativeWebView, type NativeWebViewHandle } from '#native/web-view';
import { useAskAgain } from '#platform/loading';
import { recordSuccessRate } from '#platform/metrics';
import { useNetworkStatus } from '#platform/utilities';
import { RivuzeBanner } from '#ui/banners';
import { RivuzeStaticSizeLoadingSpinner } from '#ui/loading';
import { isHttpsAddress, RivuzeFullPageErrorMessage } from '#ui/pages';
import { rivuzeColorsV2 } from '#ui/tokens';

import { getString } from './strings';
import { isThankYouPage, readSessionId } from './surveyAddresses';

export interface SurveyHandle {
  /** Returns to the survey's last page. False if there is none. */
  stepBack(): boolean;
}

interface SurveyProps {
  ref: Ref<SurveyHandle>;
  uri: string;
  /** Called when a form was sent. It may be called more than once for the same form. */
  onSent: (sessionId: string | undefined) => void;
}

export function SurveySpinner() {
  return (
    <View style={styles.spinner} testID="pallikWebViewLoadingSpinner">
      <RivuzeStaticSizeLoadingSpinner visible />
    </View>
  );
}

/**
 * The survey's state. "unsent" means that a form couldn't be sent. It's still there with all its
 * text.
 */
type Status = 'opening' | 'shown' | 'failed' | 'unsent';

export function Survey({ ref, uri, onSent }: SurveyProps) {
  const [status, setStatus] = useState<Status>('opening');
  const isOffline = useNetworkStatus()?.isInternetReachable === false;
  const view = useRef<NativeWebViewHandle>(null);
  const webViewCanGoBack = useRef(false);
  const isFormLeft = useRef(false);

  useImperativeHandle(ref, () => ({
    stepBack() {
      // The form is beneath this message, with all its text.
      if (status === 'unsent') tryAgain();
      else if (view.current && webViewCanGoBack.current) view.current.goBack();
      else return false;
      return true;
    },
  }));

  function settle(outcome: Exclude<Status, 'opening'>) {
    recordSuccessRate('pallikProvideFeedback', outcome === 'shown' ? 1 : 0);
    setStatus(outcome);
  }

  function tryAgain() {
    if (status === 'unsent' && isFormLeft.current) view.current?.goBack();
    setStatus(status === 'unsent' ? 'shown' : 'opening');
  }
  useAskAgain(status === 'failed' || status === 'unsent' ? 'failed' : undefined, tryAgain);

  if (status === 'failed') return <RivuzeFullPageErrorMessage onPressTryAgain={tryAgain} />;
  return (
    <View style={styles.fill}>
      {isOffline && (
        <RivuzeBanner
          bannerID="pallik-offline"
          bodyText={getString('settings_pallik_offline_form')}
          actionIconType="none"
        />
      )}
      {/* Without a network, the form can't be touched, as it might be lost when it's sent. */}
      <View style={[styles.fill, isOffline && styles.untouchable]}>
        <NativeWebView
          ref={view}
          source={{ uri }}
          mayLoad={isHttpsAddress}
          onNavigationStateChange={({ url, canGoBack }) => {
            // From the thank-you page there's no way back, as the form before it was already sent.
            webViewCanGoBack.current = canGoBack && !isThankYouPage(url);
            if (isThankYouPage(url)) onSent(readSessionId(url));
          }}
          onLoad={() => settle('shown')}
          onError={({ statusCode }) => {
            // If no host has answered, iOS stays on the form.
            isFormLeft.current = statusCode !== undefined || !isIOS();
            settle(status === 'opening' ? 'failed' : 'unsent');
          }}
          style={styles.fill}
        />
      </View>
      {status === 'opening' && (
        <View style={StyleSheet.absoluteFill}>
          <SurveySpinner />
        </View>
      )}
      {status === 'unsent' && (
        <View style={[StyleSheet.absoluteFill, styles.cover]}>
          <RivuzeFullPageErrorMessage
            title={getString('settings_pallik_unsent_title')}
            text={getString('settings_pallik_unsent_text')}
            onPressTryAgain={tryAgain}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  untouchable: { pointerEvents: 'none' },
  cover: { backgroundColor: rivuzeColorsV2.coreWhite },
  spinner: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
