import type { OrvelDeviceName } from '#connectivity/accessory';
import {
  IcoQzvBrand,
  IcoQzvDisconnectedCore,
  IcoQzvDisconnectedWhite,
  IcoQzvWhite,
  IcoRosselBrand,
  IcoRosselDisconnectedCore,
  IcoRosselDisconnectedWhite,
  IcoRosselWhite,
  type PictureProps,
} from '#ui/icons';

const PICTURES = {
  white: {
    qzv: { connected: IcoQzvWhite, disconnected: IcoQzvDisconnectedWhite },
    rossel: { connected: IcoRosselWhite, disconnected: IcoRosselDisconnectedWhite },
  },
  brand: {
    qzv: { connected: IcoQzvBrand, disconnected: IcoQzvDisconnectedCore },
    rossel: { connected: IcoRosselBrand, disconnected: IcoRosselDisconnectedCore },
  },
};

interface DeviceStatusIconProps extends PictureProps {
  deviceType: OrvelDeviceName;
  deviceIsConnected: boolean;
  color: keyof typeof PICTURES;
}

/** A band seen from the front, crossed out while it's away. */
export function DeviceStatusIcon({
  deviceType,
  deviceIsConnected,
  color,
  ...picture
}: DeviceStatusIconProps) {
  if (!Object.hasOwn(PICTURES, color)) {
    throw new Error(`Unknown color for component \`DeviceStatusIcon\`: ${color}`);
  }

  const model = PICTURES[color][deviceType === 'qzv' ? 'qzv' : 'rossel'];
  const Band = deviceIsConnected ? model.connected : model.disconnected;
  return <Band {...picture} />;
}
