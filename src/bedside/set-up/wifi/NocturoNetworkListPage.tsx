import { StyleSheet, View } from 'react-native';

import { bedsideLocalization } from '#bedside/strings';
import { RivuzeListItem, RowList } from '#ui/lists';
import { RivuzeLinkButton } from '#ui/second-generation';
import { RivuzeBottomSheetContent } from '#ui/sheets';
import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { sendToSetUp } from '../flow/setUpFlow';
import { SetUpFrame } from '../flow/SetUpFrame';
import { useSetUpPage } from '../flow/useSetUpPage';
import { NetworkRow } from './NetworkRow';
import { WPA } from './validatePassword';

const { getString } = bedsideLocalization;

const rescan = () => sendToSetUp({ type: 'rescanPressed' });
const closeSheet = () => sendToSetUp({ type: 'wifiProblemRead' });

const chooseOther = () =>
  sendToSetUp({
    type: 'networkChosen',
    network: {
      ssid: '',
      keyManagement: WPA,
      isConfigured: false,
      isTypedByHand: true,
    },
  });

function NoNetworks() {
  return (
    <View style={styles.note}>
      <RivuzeText role="heading" style={styles.title}>
        {getString('oobe_wifi_no_networks_title')}
      </RivuzeText>
      <RivuzeText>{getString('oobe_wifi_no_networks_description')}</RivuzeText>
    </View>
  );
}

/** Shows the networks that the device can see. */
export default function NocturoNetworkListPage() {
  const state = useSetUpPage();
  if (!state) return null;
  const { configuredNetworks, otherNetworks, isRescanning, wifiProblem } = state;
  const isEmpty = configuredNetworks.length + otherNetworks.length === 0;

  return (
    <SetUpFrame
      title={getString('oobe_wifi_list_page_title')}
      contentStyleOverride={styles.content}
    >
      <View style={styles.introduction}>
        <RivuzeText style={styles.description}>
          {getString('oobe_wifi_list_page_description')}
        </RivuzeText>
        <RivuzeLinkButton
          testID="RescanNetworkLink"
          text={getString(isRescanning ? 'oobe_wifi_rescanning' : 'oobe_wifi_rescan_networks')}
          disabled={isRescanning}
          onPress={rescan}
        />
        {wifiProblem === 'rescanFailed' && (
          <RivuzeText role="alert" style={styles.error}>
            {getString('oobe_wifi_rescan_failed')}
          </RivuzeText>
        )}
      </View>
      {isEmpty && <NoNetworks />}
      <RowList>
        {configuredNetworks.map((network) => (
          <NetworkRow
            key={`${network.keyManagement} ${network.ssid}`}
            network={network}
            isConfigured
          />
        ))}
        {otherNetworks.map((network) => (
          <NetworkRow
            key={`${network.keyManagement} ${network.ssid}`}
            network={network}
            isConfigured={false}
          />
        ))}
        <RivuzeListItem name={getString('oobe_wifi_other_network')} onPress={chooseOther} />
      </RowList>
      <RivuzeBottomSheetContent
        visible={wifiProblem === 'networkUnavailable'}
        onCloseTouch={closeSheet}
        headline={getString('oobe_wifi_network_unavailable_title')}
        ctaButtonText={getString('error_bottom_sheet_button_text')}
        ctaButtonOnPress={closeSheet}
      >
        {getString('oobe_wifi_network_unavailable_description')}
      </RivuzeBottomSheetContent>
    </SetUpFrame>
  );
}

const styles = StyleSheet.create({
  // The rows have their own margins.
  content: { paddingHorizontal: 0 },
  introduction: {
    alignItems: 'flex-start',
    gap: rivuzeSpacing.small,
    marginBottom: rivuzeSpacing.base,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
  },
  description: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.core800 },
  error: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.error },
  note: {
    gap: rivuzeSpacing.small,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingVertical: rivuzeSpacing.base,
  },
  title: { ...rivuzeFontsV2.medium, fontFamily: fontsV2.orlen.bold },
});
