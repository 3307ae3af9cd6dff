import { RivuzeText } from '#ui/text';

/** What becomes of a saved password. */
export default function NocturoWifiLearnMorePage() {
  // Not built yet.
  return <RivuzeText>NocturoWifiLearnMorePage</RivuzeText>;
}
