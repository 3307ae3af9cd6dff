import { RivuzeText } from '#ui/text';

/** Without Bluetooth no device is found. */
export default function NocturoBluetoothPermissionPage() {
  // Not built yet.
  return <RivuzeText>NocturoBluetoothPermissionPage</RivuzeText>;
}
