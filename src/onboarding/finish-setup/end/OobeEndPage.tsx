/*
 * Shows onboarding's last page: the device's video, with a greeting and the exit buttons in front.
 * Pressing the main button runs `completeOnboarding`, and `onComplete` is called once that has
 * resolved. If it rejects, the page stays, a toast tells why, and the person can try again.
 * `isLeaving` links the button's loading state to that attempt.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { navigate } from '#core/navigation';
import { logFailure } from '#onboarding/progress';
import { buildSettings } from '#platform/utilities';
import { usePageInsets } from '#ui/pages';
import { describeFailure } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { toastApi } from '#ui/toasts';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { getString } from '../strings';
import { finishSetupWorkflowPageTracker } from '../telemetry';
import { completeOnboarding } from './completeOnboarding';
import { ExitOobeButton } from './ExitOobeButton';
import { FirstRunVideo } from './FirstRunVideo';
import { useSetUpDevice } from './useSetUpDevice';

function learnMore() {
  navigate('RivuzeCorvaneCSWebView', {
    title: getString('oobe_end_learn_more_title'),
    uri: `${buildSettings.get('customerHelpUrl')}?nodeId=getting-started`,
  });
}

function showFailure(error: unknown) {
  logFailure('Completing onboarding')(error);
  toastApi.showToast({
    toastID: 'oobe_end_error_toast',
    toastCategory: 'oobe',
    toastType: 'error',
    text: describeFailure(error, getString('oobe_end_error')),
  });
}

function OobeEndPageBody({ onComplete }: { onComplete: () => void }) {
  const device = useSetUpDevice();
  const { top, bottom } = usePageInsets();
  const [isLeaving, setIsLeaving] = useState(false);

  function leave() {
    setIsLeaving(true);
    // Both handlers are passed to one `then`, so the second handles a rejection of
    // `completeOnboarding` but not an error from `onComplete`. Without a known device, `unknown`
    // is passed on, so that the person can still leave. After a success `isLeaving` stays true,
    // and the button keeps loading until the page is gone.
    completeOnboarding(device ?? 'unknown').then(onComplete, (error: unknown) => {
      setIsLeaving(false);
      showFailure(error);
    });
  }

  // Until the device is known, the greeting and buttons stand on the plain white page. They come
  // after the video and are positioned absolutely, so they lie over it, and the insets keep them
  // clear of the screen's edges.
  return (
    <View style={styles.page}>
      {device && <FirstRunVideo selectedDeviceName={device} />}
      <View style={[styles.front, { top, bottom }]}>
        <View style={styles.greeting}>
          <RivuzeText role="heading" autoAccessibilityFocus style={styles.title}>
            {getString('oobe_end_title')}
          </RivuzeText>
          <RivuzeText style={styles.welcome}>{getString('oobe_end_welcome')}</RivuzeText>
        </View>
        <ExitOobeButton onPress={leave} onLearnMorePress={learnMore} isLoading={isLeaving} />
      </View>
    </View>
  );
}

/**
 * Wrapped once, outside any render. Wrapping it during a render would create a new component type
 * each time, and React would remount the page.
 */
export const OobeEndPage = finishSetupWorkflowPageTracker('oobe_setup_complete')(OobeEndPageBody);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: rivuzeColorsV2.coreWhite },
  front: {
    position: 'absolute',
    left: 0,
    right: 0,
    justifyContent: 'space-between',
    padding: rivuzeSpacing.medium,
    paddingBottom: rivuzeSpacing.base,
  },
  greeting: { gap: rivuzeSpacing.small, marginTop: rivuzeSpacing.medium },
  title: { ...rivuzeFontsV2.h1, color: rivuzeColorsV2.brandText, textAlign: 'center' },
  welcome: { ...rivuzeFontsV2.medium, color: rivuzeColorsV2.brandText, textAlign: 'center' },
});
