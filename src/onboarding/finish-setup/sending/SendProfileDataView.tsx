/*
 * Shows how the sending of the profile goes, and moves on to the end page once both sides have it.
 * `useProfileSending` does the work and returns a view, which alone decides what appears. A
 * factory reset or an upload error replaces the page, while the offline message and the advice to
 * restart lie over the waiting page. The buttons only send events back to that hook, which then
 * starts new attempts.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { transformToUserProfile } from '#connectivity/profile';
import { usePageHandle } from '#core/navigation';
import { useStoreSelector } from '#core/store';
import { OobeActivityIndicator, OOBEPageContainer } from '#onboarding/frame';
import { SuggestFactoryResetView } from '#onboarding/ota-pages';
import { isDebugBuild } from '#platform/utilities';
import { NetworkOfflinePicture, successAnimation as SuccessAnimation } from '#ui/icons';
import { RivuzeNetworkLoadingErrorModal } from '#ui/sheets';

import { finishDurations } from '../finishDurations';
import { getString } from '../strings';
import { finishSetupWorkflowMetrics } from '../telemetry';
import { CannotConnectBottomSheet } from './CannotConnectBottomSheet';
import { DebugStatus } from './DebugStatus';
import { OobeErrorPage } from './OobeErrorPage';
import { useIsOtaRunning } from './useIsOtaRunning';
import { useProfileSending } from './useProfileSending';

/**
 * Leaves the success visible for a moment (1.5 seconds by default) before the page is replaced. If
 * the page goes away earlier, the timer is cleared, so it can't navigate later.
 */
function useExitWhen(isSent: boolean) {
  const page = usePageHandle();

  useEffect(() => {
    if (!isSent) return undefined;
    const timer = setTimeout(() => {
      finishSetupWorkflowMetrics.recordCounter('SendProfile', 'SuccessExit');
      page.replace('oobeEnd');
    }, finishDurations.successShown);
    return () => clearTimeout(timer);
  }, [isSent, page]);
}

export function SendProfileDataView() {
  // Until the store has a staged profile, an empty one is used. When the values arrive, the
  // attempts start again with them.
  const staged = useStoreSelector(({ common }) => common?.stagedOobe.profile);
  const { state, view, clearUnsuccessfulRetryCount, onDismissRebootBottomSheet } =
    useProfileSending(transformToUserProfile(staged ?? {}));
  // Sending to the band waits for a running update, so the text explains the delay. Once the band
  // has the profile, an update no longer matters here.
  const waitsForUpdate = useIsOtaRunning() && !state.band.success;
  const isSent = view === 'sent';
  useExitWhen(isSent);

  // The early returns have to stay below all hooks, which React needs in the same order at each
  // render.
  if (view === 'factoryReset') {
    return <SuggestFactoryResetView onTryAgain={clearUnsuccessfulRetryCount} />;
  }
  if (view === 'uploadError') {
    return (
      <OobeErrorPage
        title={getString('oobe_error_sorry')}
        description={getString('oobe_error_upload_fail')}
        background={NetworkOfflinePicture}
        footerButtonTitle={getString('oobe_sync_error_alert_try_again')}
        onPressFooterButton={clearUnsuccessfulRetryCount}
      />
    );
  }

  const waitingText = waitsForUpdate ? 'oobe_sync_waiting_for_update' : 'oobe_sync_description';
  return (
    <OOBEPageContainer
      title={getString('oobe_sync_title')}
      description={getString(isSent ? 'oobe_sync_success' : waitingText)}
    >
      <RivuzeNetworkLoadingErrorModal
        visible={view === 'offline'}
        instructionMessage={getString('oobe_uploading_profile_error_network_description')}
        handleClose={clearUnsuccessfulRetryCount}
        handleRetry={clearUnsuccessfulRetryCount}
      />
      <CannotConnectBottomSheet
        title={getString('oobe_cannot_connect_title')}
        visible={view === 'rebootSheet'}
        onRequestRetry={onDismissRebootBottomSheet}
      />
      <View style={styles.status}>{isSent ? <SuccessAnimation /> : <OobeActivityIndicator />}</View>
      {isDebugBuild() && <DebugStatus state={state} />}
    </OOBEPageContainer>
  );
}

const styles = StyleSheet.create({
  status: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
});
