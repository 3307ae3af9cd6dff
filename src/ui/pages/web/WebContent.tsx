import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { BackHandler, ScrollView, StyleSheet, View } from 'react-native';

import { useIsPageFocused } from '#core/navigation';
import { NativeWebView, type NativeWebViewHandle } from '#native/web-view';
import { useAskAgain } from '#platform/loading';
import { recordDuration, recordSuccessRate, sanitizeMetricString } from '#platform/metrics';
import { Log, monotonicNow, ONE_SECOND_MS, withoutQuery } from '#platform/utilities';
import { RivuzeActivityIndicator } from '#ui/loading';
import { rivuzeColorsV2 } from '#ui/tokens';

import { RivuzeFullPageErrorMessage } from '../messages/RivuzeFullPageErrorMessage';
import type { LocationValidator } from './locationValidators';

const LOAD_LIMIT_MS = 30 * ONE_SECOND_MS;

interface WebContentProps {
  uri: string;
  mayLoad: LocationValidator;
  metricName?: string;
  /** Called for the phone's back button, when the site has no page left to go back to. */
  onLeave?: () => void;
  /** Has to mount this component again. */
  onTryAgain: () => void;
}

function Failure({ onTryAgain }: Pick<WebContentProps, 'onTryAgain'>) {
  useAskAgain('failed', onTryAgain);
  return (
    <ScrollView contentContainerStyle={styles.failure}>
      <RivuzeFullPageErrorMessage onPressTryAgain={onTryAgain} />
    </ScrollView>
  );
}

/**
 * One visit of a site, with a spinner until its first page is there, and an error when a page
 * fails.
 */
export function WebContent({ uri, mayLoad, metricName, onLeave, onTryAgain }: WebContentProps) {
  const [status, setStatus] = useState<'opening' | 'shown' | 'failed'>('opening');
  const [openedAt] = useState(monotonicNow);
  const view = useRef<NativeWebViewHandle>(null);
  const hasHistory = useRef(false);

  function settle(outcome: 'shown' | 'failed') {
    setStatus((before) => (before === 'failed' ? before : outcome));
    if (status !== 'opening' || metricName === undefined) return;

    const source = sanitizeMetricString(`WebView.${metricName}`);
    recordSuccessRate(source, outcome === 'shown' ? 1 : 0);
    if (outcome === 'shown') recordDuration(source, monotonicNow() - openedAt, 'Latency');
  }

  function fail(reason: string) {
    Log.warn('WebView', `A page of ${withoutQuery(uri)} failed: ${reason}`);
    settle('failed');
  }

  const giveUp = useEffectEvent(() => fail('no answer in time'));
  useEffect(() => {
    const limit = status === 'opening' ? setTimeout(() => giveUp(), LOAD_LIMIT_MS) : undefined;
    return () => clearTimeout(limit);
  }, [status]);

  const onSystemBack = useEffectEvent(() => {
    const goBack = hasHistory.current && view.current ? () => view.current?.goBack() : onLeave;
    goBack?.();
    return goBack !== undefined;
  });
  const isFocused = useIsPageFocused();
  useEffect(() => {
    if (!isFocused) return undefined;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => onSystemBack());
    return () => subscription.remove();
  }, [isFocused]);

  if (status === 'failed') return <Failure onTryAgain={onTryAgain} />;
  return (
    <>
      <NativeWebView
        ref={view}
        source={{ uri }}
        mayLoad={mayLoad}
        allowsBackForwardNavigationGestures
        onNavigationStateChange={({ canGoBack }) => (hasHistory.current = canGoBack)}
        onLoad={() => settle('shown')}
        onError={({ statusCode }) => fail(`status ${statusCode ?? 'none'}`)}
        style={styles.site}
      />
      {status === 'opening' && (
        <View style={styles.opening}>
          <RivuzeActivityIndicator />
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  site: { flex: 1 },
  opening: {
    position: 'absolute',
    inset: 0,
    justifyContent: 'center',
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
  failure: { flexGrow: 1 },
});
