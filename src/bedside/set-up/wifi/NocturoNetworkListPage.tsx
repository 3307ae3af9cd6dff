import { RivuzeText } from '#ui/text';

/** The networks that the device sees. */
export default function NocturoNetworkListPage() {
  // Not built yet.
  return <RivuzeText>NocturoNetworkListPage</RivuzeText>;
}
