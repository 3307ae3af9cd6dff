import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { oobeMetrics } from '#bedside/device';
import { bedsideLocalization } from '#bedside/strings';
import { TextInputWithErrorMessage } from '#identity/verification';
import { RivuzePrimaryButton } from '#ui/second-generation';
import { RivuzeBottomSheetContent } from '#ui/sheets';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import type { ChosenNetwork, SetUpState } from '../flow/machine/SetUpState';
import { sendToSetUp } from '../flow/setUpFlow';
import { SetUpFrame } from '../flow/SetUpFrame';
import { SetUpHelp } from '../flow/SetUpHelp';
import { useSetUpPage } from '../flow/useSetUpPage';
import { useWifiPassword } from '../flow/wifiPassword';
import { PasswordField } from './PasswordField';
import { SavePassword } from './SavePassword';
import { SecurityType } from './SecurityType';
import { OPEN, validatePassword } from './validatePassword';

const { getString } = bedsideLocalization;

const countHelp = () => oobeMetrics.recordCounter('WifiConnectionGetHelpPage', 'Count', 1);

function WifiHelp() {
  return (
    <SetUpHelp
      subject="wifi"
      linkText={getString('oobe_wifi_need_more_help_button')}
      linkTestID="NeedMoreHelpLink"
      title={getString('oobe_wifi_help_title')}
      steps={[
        getString('oobe_wifi_help_password'),
        getString('oobe_wifi_help_network'),
        getString('oobe_wifi_help_captive'),
      ]}
      onOpen={countHelp}
    />
  );
}

interface NetworkNameProps {
  network: ChosenNetwork;
  onChange: (ssid: string) => void;
}

function NetworkName({ network: { ssid, isTypedByHand }, onChange }: NetworkNameProps) {
  const label = getString('oobe_wifi_network_name');
  if (isTypedByHand) {
    return (
      <TextInputWithErrorMessage
        isValid
        testID="NetworkNameTextInput"
        label={label}
        value={ssid}
        handleTextChange={onChange}
        placeholder={getString('oobe_wifi_placeholder_network_name')}
        autoCapitalize="none"
        autoCorrect={false}
      />
    );
  }
  return (
    <View style={styles.name}>
      <RivuzeText style={styles.label}>{label}</RivuzeText>
      <RivuzeText style={rivuzeFontsV2.medium}>{ssid}</RivuzeText>
    </View>
  );
}

interface LoginFormProps {
  chosen: ChosenNetwork;
  state: SetUpState;
}

function LoginForm({ chosen, state }: LoginFormProps) {
  const [network, setNetwork] = useState(chosen);
  const [password, setPassword] = useWifiPassword();
  const [shouldSave, setShouldSave] = useState(state.shouldSave);
  const [isImpossible, setIsImpossible] = useState(false);

  const { isTypedByHand, isConfigured, keyManagement } = network;
  const isOpen = keyManagement === OPEN;
  const wasRefused = state.wifiProblem === 'wrongPassword';

  function submit() {
    if (network.ssid.trim() === '') return;
    if (validatePassword(password, keyManagement)) {
      sendToSetUp({ type: 'passwordEntered', network, shouldSave: shouldSave && !isOpen });
    } else {
      setIsImpossible(true);
    }
  }

  function closeSheet() {
    setIsImpossible(false);
    sendToSetUp({ type: 'wifiProblemRead' });
  }

  return (
    <SetUpFrame
      title={getString('oobe_wifi_login_view_title')}
      hasBackButton
      contentStyleOverride={styles.content}
      footer={
        <RivuzePrimaryButton
          testID="ConnectNetworkButton"
          title={getString('oobe_button_connect')}
          disabled={network.ssid.trim() === ''}
          onPress={submit}
        />
      }
    >
      <NetworkName network={network} onChange={(ssid) => setNetwork({ ...network, ssid })} />
      {!isOpen && (
        <PasswordField
          password={password}
          onChange={setPassword}
          onSubmit={submit}
          // oxlint-disable-next-line jsx-a11y/no-autofocus -- The person has chosen the network for it.
          autoFocus={!isTypedByHand && !isConfigured && !wasRefused}
        />
      )}
      {isTypedByHand && (
        <SecurityType
          keyManagement={keyManagement}
          onChange={(type) => setNetwork({ ...network, keyManagement: type })}
        />
      )}
      {!isOpen && <SavePassword isOn={shouldSave} onChange={setShouldSave} />}
      <View style={styles.help}>
        <WifiHelp />
      </View>
      <RivuzeBottomSheetContent
        visible={wasRefused || isImpossible}
        onCloseTouch={closeSheet}
        headline={getString('oobe_wifi_incorrect_password_title')}
        ctaButtonText={getString('oobe_button_try_again')}
        ctaButtonOnPress={closeSheet}
        ctaButtonTestId="IncorrectPasswordTryAgain"
      >
        {getString(
          isConfigured && !isImpossible
            ? 'oobe_wifi_expired_password_description'
            : 'oobe_wifi_incorrect_password_description',
        )}
      </RivuzeBottomSheetContent>
    </SetUpFrame>
  );
}

/** Asks for the password of the chosen network. */
export default function NocturoWifiLoginPage() {
  const state = useSetUpPage();
  return state?.network && <LoginForm chosen={state.network} state={state} />;
}

const styles = StyleSheet.create({
  content: { paddingTop: rivuzeSpacing.small },
  name: { gap: rivuzeSpacing.small, marginBottom: rivuzeSpacing.medium },
  label: { ...rivuzeFontsV2.capsSmall, color: rivuzeColorsV2.core800 },
  help: { alignItems: 'flex-start', marginTop: rivuzeSpacing.base },
});
