import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';

import {
  Centered,
  OobeActivityIndicator,
  OOBEPageContainer,
  OobeSubmitFeedbackButton,
} from '#onboarding/frame';
import { isStoreBuild } from '#platform/utilities';
import { successAnimation as SuccessAnimation } from '#ui/icons';
import { rivuzeSpacing } from '#ui/tokens';

import { getString } from '../strings';
import { useSelectedBand } from '../useSelectedBand';
import { getPairingStatusPrompt, type PairingConnectStatus } from './pairingTexts';
import { DeviceSpecificPairingDescription, HelpFooter, SearchedBand, StatusLine } from './parts';

interface ProgressProps {
  connectStatus: PairingConnectStatus;
  onHelpPress: () => void;
}

function usePairingTitle(): string {
  return getString('oobe_pairing_title', useSelectedBand().substitution);
}

function ProgressPage({
  onHelpPress,
  hideHeaderLeft,
  children,
}: PropsWithChildren<{ onHelpPress: () => void; hideHeaderLeft?: boolean }>) {
  return (
    <OOBEPageContainer
      title={usePairingTitle()}
      hideHeaderLeft={hideHeaderLeft}
      renderFooter={() => <HelpFooter onPress={onHelpPress} />}
    >
      <DeviceSpecificPairingDescription />
      {!isStoreBuild() && <OobeSubmitFeedbackButton style={styles.feedback} />}
      <Centered>{children}</Centered>
    </OOBEPageContainer>
  );
}

interface DefaultViewProps extends ProgressProps {
  /** Whether iOS shows its own list of bands over the page. */
  isSystemChoosing: boolean;
  hasFailed: boolean;
}

export function PairingPageDefaultView(props: DefaultViewProps) {
  const { connectStatus, isSystemChoosing, hasFailed } = props;
  const status = hasFailed
    ? getString('oobe_pairing_status_stopped')
    : getPairingStatusPrompt(connectStatus);

  return (
    <ProgressPage onHelpPress={props.onHelpPress}>
      {isSystemChoosing ? <OobeActivityIndicator /> : <SearchedBand />}
      {!isSystemChoosing && <StatusLine>{status}</StatusLine>}
    </ProgressPage>
  );
}

export function PairingPageConnectionInProgressView({ connectStatus, onHelpPress }: ProgressProps) {
  return (
    <ProgressPage onHelpPress={onHelpPress} hideHeaderLeft>
      <OobeActivityIndicator />
      <StatusLine>{getPairingStatusPrompt(connectStatus)}</StatusLine>
    </ProgressPage>
  );
}

export function PairingPageSuccessView() {
  return (
    <OOBEPageContainer title={usePairingTitle()} hideHeaderLeft>
      <Centered>
        <SuccessAnimation />
        <StatusLine>{getPairingStatusPrompt('CONNECTED')}</StatusLine>
      </Centered>
    </OOBEPageContainer>
  );
}

const styles = StyleSheet.create({
  feedback: { alignSelf: 'flex-start', marginTop: rivuzeSpacing.small },
});
