import { RivuzeText } from '#ui/text';

/** Brings the device into the Wi-Fi, and into the account. */
export default function NocturoWifiConnectionPage() {
  // Not built yet.
  return <RivuzeText>NocturoWifiConnectionPage</RivuzeText>;
}
