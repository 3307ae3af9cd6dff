import { StyleSheet } from 'react-native';

import { APIFailureBottomSheet } from '#bedside/device';
import { bedsideLocalization } from '#bedside/strings';
import { useNetworkStatus } from '#platform/utilities';
import { addOrChangeDevice } from '#settings/devices';
import { BedsideDevicePicture } from '#ui/icons';
import { RivuzeActivityIndicator } from '#ui/loading';
import {
  PageMessage,
  RivuzeFullPageErrorMessage,
  RivuzeNavigationScrollingChildPage,
} from '#ui/pages';
import { commonStrings } from '#ui/strings';
import { rivuzeSpacing } from '#ui/tokens';

import { NocturoSettingsHomePage } from './NocturoSettingsHomePage';
import { useBedsideDevice } from './useBedsideDevice';

const { getString } = bedsideLocalization;

const SPINNER_SIZE = 150;

/** Loads what the device's settings show, and shows them. */
export default function NocturoSettingsStarterPage() {
  const { step, device, isLoading, isIncomplete, unread, tryAgain, goOn } = useBedsideDevice();
  const isOffline = useNetworkStatus()?.isInternetReachable === false;

  return (
    <RivuzeNavigationScrollingChildPage title={getString('two_word_device_name_device_3')}>
      {step === 'loading' && <RivuzeActivityIndicator size={SPINNER_SIZE} style={styles.spinner} />}
      {isIncomplete && (
        <APIFailureBottomSheet
          title={
            isOffline
              ? commonStrings.getString('no_internet_connection')
              : getString('unexpected_error_text')
          }
          errorMessage={getString(isOffline ? 'settings_unread_offline' : 'settings_unread', {
            parts: getString(`settings_unread_${unread}`),
          })}
          bottomButtonTitle={getString('error_bottom_sheet_button_text')}
          onClose={goOn}
        />
      )}
      {step === 'ready' && device && (
        <NocturoSettingsHomePage device={device} isLoading={isLoading} />
      )}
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
