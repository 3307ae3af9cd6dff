import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { getHelpPageAddress, testProps } from '#bedside/device';
import { DevicePlug } from '#bedside/pictures';
import { bedsideLocalization } from '#bedside/strings';
import { navigate } from '#core/navigation';
import { OobeIllustration } from '#onboarding/frame';
import { networkStatusSubject } from '#platform/utilities';
import { RivuzeLinkButton, RivuzePrimaryButton } from '#ui/second-generation';
import { commonStrings } from '#ui/strings';
import { rivuzeSpacing } from '#ui/tokens';

import type { SetUpFailure } from '../flow/machine/SetUpState';
import { sendToSetUp } from '../flow/setUpFlow';
import { SetUpFrame } from '../flow/SetUpFrame';
import { useSetUpPage } from '../flow/useSetUpPage';

const { getString } = bedsideLocalization;

const TEXTS = {
  notFound: 'oobe_bt_not_found',
  notConnected: 'oobe_bt_connection_failed',
  refused: 'oobe_association_refused',
  otherDevice: 'oobe_bt_other_device',
  noSerialNumber: 'oobe_set_up_failed',
  notJoined: 'oobe_wifi_connection_failed',
  notAssociated: 'oobe_association_failed',
  noWakeLight: 'oobe_wake_light_failed',
} as const satisfies Record<SetUpFailure, string>;

/** The failures of steps that need the phone's own network, too. */
const NEEDS_INTERNET: ReadonlySet<SetUpFailure> = new Set(['notAssociated', 'noWakeLight']);

const isPhoneOffline = () => networkStatusSubject.value?.isInternetReachable === false;

const openHelp = () =>
  navigate('SettingsHelpPage', { customPallikUrl: getHelpPageAddress('setUp') });

/** Explains a failure, and offers another attempt. */
export default function NocturoWifiConnectionErrorPage() {
  const state = useSetUpPage();
  // The message stays the same until the next page has come.
  const [shown, setShown] = useState(state?.failure);
  const [isOffline, setIsOffline] = useState(isPhoneOffline);
  if (state?.failure && state.failure !== shown) {
    setShown(state.failure);
    setIsOffline(isPhoneOffline);
  }
  if (!state || !shown) return null;

  return (
    <SetUpFrame
      title={getString(`${TEXTS[shown]}_title`)}
      description={
        isOffline && NEEDS_INTERNET.has(shown)
          ? commonStrings.getString('failure_offline')
          : getString(`${TEXTS[shown]}_description`)
      }
      footer={
        <View style={styles.footer}>
          <RivuzePrimaryButton
            {...testProps('TryAgainButton')}
            title={getString('oobe_button_try_again')}
            onPress={() => sendToSetUp({ type: 'tryAgainPressed' })}
          />
          <RivuzeLinkButton isStacked text={getString('oobe_button_get_help')} onPress={openHelp} />
          <RivuzeLinkButton
            isStacked
            text={getString(state.mode === 'onboarding' ? 'oobe_button_skip' : 'oobe_button_close')}
            onPress={() => sendToSetUp({ type: 'skipPressed' })}
          />
        </View>
      }
    >
      <OobeIllustration picture={DevicePlug} />
    </SetUpFrame>
  );
}

const styles = StyleSheet.create({ footer: { alignItems: 'stretch', gap: rivuzeSpacing.small } });
