import { useEffect, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { permissionsGrantedForBluetooth } from '#connectivity/accessory';
import { useLastSyncErrorStringId } from '#connectivity/sync-state';
import { goToAppDetailsSettings, isIOS } from '#native';
import { isGrantedBy, useAppState } from '#platform/utilities';
import { RivuzeBanner } from '#ui/banners';

import { getString } from '../strings';

interface BluetoothPermissionDeniedBannerProps {
  bannerContainerStyle?: StyleProp<ViewStyle>;
}

/**
 * Whether the permission is missing. This is read after a sync that failed for that reason, and
 * again at each return, because no successful sync removes the error while the band is away.
 */
function useIsPermissionMissing(): boolean {
  const hasFailedSync = useLastSyncErrorStringId() === 'BLUETOOTH_PERMISSIONS_DENIED';
  const isInFront = useAppState() === 'active';
  const [isMissing, setIsMissing] = useState(false);

  useEffect(() => {
    if (!hasFailedSync || !isInFront) return undefined;

    let isAwaited = true;
    void isGrantedBy(permissionsGrantedForBluetooth, 'BluetoothPermissionDeniedBanner').then(
      (isGranted) => isAwaited && setIsMissing(!isGranted),
    );
    return () => void (isAwaited = false);
  }, [hasFailedSync, isInFront]);

  return hasFailedSync && isMissing;
}

export function BluetoothPermissionDeniedBanner({
  bannerContainerStyle,
}: BluetoothPermissionDeniedBannerProps) {
  if (!useIsPermissionMissing()) return null;

  return (
    <View style={bannerContainerStyle}>
      <RivuzeBanner
        bannerID="BLUETOOTH_PERMISSIONS_DENIED"
        testID="BLUETOOTH_PERMISSIONS_DENIED_BANNER"
        actionIconType="none"
        headerText={getString('bluetooth_permissions_denied_banner_header_text')}
        bodyText={getString(
          isIOS()
            ? 'bluetooth_permissions_denied_banner_body_text_ios'
            : 'bluetooth_permissions_denied_banner_body_text',
        )}
        actionText1={getString('bluetooth_permissions_denied_banner_action_text')}
        onBannerPress={goToAppDetailsSettings}
        overrideBorderPaddingContainerStyle="no-horozontal-padding"
      />
    </View>
  );
}
