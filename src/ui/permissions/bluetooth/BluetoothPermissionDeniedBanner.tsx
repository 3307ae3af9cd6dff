import { type StyleProp, View, type ViewStyle } from 'react-native';

import { useLastSyncErrorStringId } from '#connectivity/sync-state';
import { goToAppDetailsSettings } from '#native';
import { RivuzeBanner } from '#ui/banners';

import { getString } from '../strings';

interface BluetoothPermissionDeniedBannerProps {
  bannerContainerStyle?: StyleProp<ViewStyle>;
}

/** There for as long as the last sync has failed for want of the permission. */
export function BluetoothPermissionDeniedBanner({
  bannerContainerStyle,
}: BluetoothPermissionDeniedBannerProps) {
  if (useLastSyncErrorStringId() !== 'BLUETOOTH_PERMISSIONS_DENIED') return null;

  return (
    <View style={bannerContainerStyle}>
      <RivuzeBanner
        bannerID="BLUETOOTH_PERMISSIONS_DENIED"
        testID="BLUETOOTH_PERMISSIONS_DENIED_BANNER"
        actionIconType="none"
        headerText={getString('bluetooth_permissions_denied_banner_header_text')}
        bodyText={getString('bluetooth_permissions_denied_banner_body_text')}
        actionText1={getString('bluetooth_permissions_denied_banner_action_text')}
        onBannerPress={goToAppDetailsSettings}
      />
    </View>
  );
}
