import { RivuzeText } from '#ui/text';

/** On Android the search needs the phone's location too. */
export default function NocturoLocationPermissionPage() {
  // Not built yet.
  return <RivuzeText>NocturoLocationPermissionPage</RivuzeText>;
}
