import { deviceErrorBannerGateway, type DeviceIdentifier } from '#connectivity/devices';
import { useObservable } from '#platform/utilities';

import type { SlotId } from '../placements/Placement';
import { LocalSlot } from './LocalSlot';

/** Shows a device's problems, as reported by its domain. The banners have no side margins. */
export function DeviceErrorBanners({
  device,
  pageId = 'NocturoDeviceDetailsPage',
  slotName = 'ErrorBannerSlot',
}: Partial<SlotId> & { device: DeviceIdentifier }) {
  // This may run at each drawing, as the gateway returns the same stream for the same device.
  const banners = useObservable(deviceErrorBannerGateway.query(device));
  return <LocalSlot pageId={pageId} slotName={slotName} widgetList={banners ?? []} />;
}
