import { StyleSheet } from 'react-native';

import { bedsideLocalization } from '#bedside/strings';
import { addOrChangeDevice } from '#settings/devices';
import { BedsideDevicePicture } from '#ui/icons';
import { RivuzeActivityIndicator } from '#ui/loading';
import {
  PageMessage,
  RivuzeFullPageErrorMessage,
  RivuzeNavigationScrollingChildPage,
} from '#ui/pages';
import { rivuzeSpacing } from '#ui/tokens';

import { NocturoSettingsHomePage } from './NocturoSettingsHomePage';
import { UnreadSheet } from './UnreadSheet';
import { useBedsideDevice } from './useBedsideDevice';

const { getString } = bedsideLocalization;

const SPINNER_SIZE = 150;

/** Loads and shows the device's settings. */
export default function NocturoSettingsStarterPage() {
  const { step, device, isLoading, hasFailed, tryAgain } = useBedsideDevice();

  return (
    <RivuzeNavigationScrollingChildPage title={getString('two_word_device_name_device_3')}>
      {step === 'loading' && <RivuzeActivityIndicator size={SPINNER_SIZE} style={styles.spinner} />}
      {step === 'ready' && device && (
        <NocturoSettingsHomePage device={device} isLoading={isLoading} />
      )}
      {device && <UnreadSheet device={device} hasFailed={hasFailed} />}
      {step === 'noDevice' && (
        <PageMessage
          picture={BedsideDevicePicture}
          title={getString('settings_no_device_title')}
          text={getString('settings_no_device_text')}
          action={{ title: getString('settings_no_device_button'), onPress: addOrChangeDevice }}
        />
      )}
      {step === 'unreadable' && <RivuzeFullPageErrorMessage onPressTryAgain={tryAgain} />}
    </RivuzeNavigationScrollingChildPage>
  );
}

const styles = StyleSheet.create({ spinner: { marginTop: rivuzeSpacing.huge } });
