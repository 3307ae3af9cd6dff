import { RivuzeText } from '#ui/text';

/** How to plug the device in. Here begins a change of the Wi-Fi too. */
export default function NocturoConnectionStartPage() {
  // Not built yet.
  return <RivuzeText>NocturoConnectionStartPage</RivuzeText>;
}
