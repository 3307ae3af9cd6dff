import { useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { catchError, combineLatest, defer, map, of, startWith, type Observable } from 'rxjs';

import {
  deviceErrorBannerGateway,
  type DeviceErrorBanner,
  type DeviceIdentifier,
} from '#connectivity/devices';
import { useObservable } from '#platform/utilities';
import { LocalSlot } from '#settings/framework';
import { rivuzeSpacing } from '#ui/tokens';

import { getPreferredDevice, useDevices, type DeviceList } from '../devices/useDevices';
import { RivuzeSyncBannerSlot } from './RivuzeSyncBannerSlot';

/**
 * A source that has ended or failed must not silence the other devices. The gateway logs the
 * failure.
 */
function watchBannersOf(device: DeviceIdentifier): Observable<DeviceErrorBanner[]> {
  const banners = deviceErrorBannerGateway.query(device);
  return defer(() => banners.pipe(startWith(banners.value))).pipe(catchError(() => of([])));
}

/** Watches the banners of one device: the preferred one, or else the first that has any. */
function watchChosenBanners(devices: DeviceList) {
  const preferred = getPreferredDevice(devices);
  const byRank = preferred ? [...new Set([preferred, ...devices])] : [];

  return combineLatest(byRank.map(watchBannersOf)).pipe(
    map((lists) => lists.find((banners) => banners.length > 0)),
  );
}

export function GatedMultiDeviceErrorBannerSlot() {
  const devices = useDevices();
  const banners = useObservable(useMemo(() => watchChosenBanners(devices), [devices]));

  return (
    <>
      <RivuzeSyncBannerSlot />
      <LocalSlot
        pageId="HomepageMain"
        slotName="ErrorBanners"
        widgetList={banners ?? []}
        itemContainerStyle={styles.banner}
      />
    </>
  );
}

const styles = StyleSheet.create({
  banner: { marginHorizontal: rivuzeSpacing.small + rivuzeSpacing.tiny },
});
