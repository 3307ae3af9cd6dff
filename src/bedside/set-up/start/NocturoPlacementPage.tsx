import { RivuzeText } from '#ui/text';

/** Where to put the device, in three steps. */
export default function NocturoPlacementPage() {
  // Not built yet.
  return <RivuzeText>NocturoPlacementPage</RivuzeText>;
}
