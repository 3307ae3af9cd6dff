import { deviceErrorBannerGateway, type DeviceIdentifier } from '#connectivity/devices';
import { useObservable } from '#platform/utilities';

import type { SlotId } from '../placements/Placement';
import { LocalSlot } from './LocalSlot';

/** What is wrong with a device, as its domain tells it. The banners bring no side margins. */
export function DeviceErrorBanners({
  device,
  pageId = 'NocturoDeviceDetailsPage',
  slotName = 'ErrorBannerSlot',
}: Partial<SlotId> & { device: DeviceIdentifier }) {
  // The gateway answers the same stream for the same device.
  const banners = useObservable(deviceErrorBannerGateway.query(device));
  return <LocalSlot pageId={pageId} slotName={slotName} widgetList={banners ?? []} />;
}
