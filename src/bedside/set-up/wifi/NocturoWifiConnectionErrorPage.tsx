import { RivuzeText } from '#ui/text';

/** What went wrong, and another try. */
export default function NocturoWifiConnectionErrorPage() {
  // Not built yet.
  return <RivuzeText>NocturoWifiConnectionErrorPage</RivuzeText>;
}
