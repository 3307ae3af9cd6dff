import { RivuzeText } from '#ui/text';

/** The password of the chosen network. */
export default function NocturoWifiLoginPage() {
  // Not built yet.
  return <RivuzeText>NocturoWifiLoginPage</RivuzeText>;
}
