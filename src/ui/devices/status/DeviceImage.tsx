import type { OrvelDeviceName } from '#connectivity/accessory';
import { type PictureProps, QzvSettings, RosselSettings } from '#ui/icons';

/** A band's picture for the settings. */
export function DeviceImage({
  deviceType,
  ...picture
}: PictureProps & { deviceType: OrvelDeviceName }) {
  if (deviceType === 'qzv') return <QzvSettings {...picture} />;
  if (deviceType === 'rossel' || deviceType === 'unknown') return <RosselSettings {...picture} />;
  return null;
}
