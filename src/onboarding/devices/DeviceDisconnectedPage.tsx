/*
 * Tells people that their last device is gone, and leads them to set one up or to sign out. The
 * header's left side is hidden, so the footer holds both ways on. While the page is mounted,
 * `navigateToDeviceDisconnectedIfAppropriate` regards it as open and won't open it twice.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { navigateToDeviceSelection } from '#onboarding/entry';
import { OOBEPageContainer, SignOutContainer } from '#onboarding/frame';
import { BedsideDevicePicture } from '#ui/icons';
import { RivuzePrimaryButton } from '#ui/second-generation';
import { disabledOpacity } from '#ui/tokens';

import { noteClosedPage } from './navigateToDeviceDisconnectedIfAppropriate';
import { getString } from './strings';

const renderFooter = () => (
  <>
    <RivuzePrimaryButton
      title={getString('oobe_device_disconnected_button')}
      testID="setUpDeviceButton"
      onPress={() => void navigateToDeviceSelection()}
    />
    <SignOutContainer />
  </>
);

export default function DeviceDisconnectedPage() {
  // The effect does nothing on mount and returns `noteClosedPage` as its cleanup. Without that,
  // `isPageOpen` would stay true after the page has gone, and later checks in the same run of the
  // app couldn't open it again.
  useEffect(() => noteClosedPage, []);

  return (
    <OOBEPageContainer
      title={getString('oobe_device_disconnected_title')}
      description={getString('oobe_device_disconnected_description')}
      renderFooter={renderFooter}
      hideHeaderLeft
    >
      <View style={styles.picture}>
        <BedsideDevicePicture />
      </View>
    </OOBEPageContainer>
  );
}

const styles = StyleSheet.create({
  picture: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    opacity: disabledOpacity,
  },
});
