import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { NativeWebView } from '#native/web-view';
import { useAskAgain } from '#platform/loading';
import { ONE_SECOND_MS } from '#platform/utilities';
import { RivuzeActivityIndicator } from '#ui/loading';
import { rivuzeColorsV2 } from '#ui/tokens';

import { PrivacyErrorView, PrivacyOfflineView } from '../parts/errorViews';
import { getConnectionStatus } from '../requests/checkConnection';
import { isSamePage } from './isSamePage';

const LOAD_LIMIT_MS = 30 * ONE_SECOND_MS;

type Stage = 'asking' | 'offline' | 'loading' | 'shown' | 'failed';

/** Shows while a website loads. The header can be used, so that nobody has to wait. */
export function PrivacyLoadingView() {
  return (
    <View testID="loadingSpinner" style={styles.loading}>
      <RivuzeActivityIndicator />
    </View>
  );
}

const findFirstStage = async (): Promise<Stage> =>
  (await getConnectionStatus()) === false ? 'offline' : 'loading';

/** Shows a single web page. Its links and redirects to other pages don't work. */
export function PrivacyWebView({ url, offlineMessage }: { url: string; offlineMessage: string }) {
  const [stage, setStage] = useState<Stage>('asking');
  const tryAgain = () => void findFirstStage().then(setStage);
  useAskAgain(stage === 'offline' || stage === 'failed' ? 'failed' : undefined, tryAgain);

  useEffect(() => {
    if (stage === 'asking') void findFirstStage().then(setStage);
    if (stage !== 'loading') return undefined;
    const limit = setTimeout(() => setStage('failed'), LOAD_LIMIT_MS);
    return () => clearTimeout(limit);
  }, [stage]);

  if (stage === 'offline')
    return <PrivacyOfflineView message={offlineMessage} onPress={tryAgain} />;
  if (stage === 'failed') return <PrivacyErrorView onPress={tryAgain} />;
  return (
    <>
      {stage !== 'asking' && (
        <NativeWebView
          testID="webView"
          source={{ uri: url }}
          mayLoad={(address) => isSamePage(url, address)}
          onLoad={() => setStage('shown')}
          onError={() => setStage('failed')}
          style={styles.site}
        />
      )}
      {stage !== 'shown' && <PrivacyLoadingView />}
    </>
  );
}

const styles = StyleSheet.create({
  site: { flex: 1 },
  loading: {
    position: 'absolute',
    inset: 0,
    justifyContent: 'center',
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
});
