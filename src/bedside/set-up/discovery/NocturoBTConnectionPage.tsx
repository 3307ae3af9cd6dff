import { RivuzeText } from '#ui/text';

/** Finds the device and connects to it. */
export default function NocturoBTConnectionPage() {
  // Not built yet.
  return <RivuzeText>NocturoBTConnectionPage</RivuzeText>;
}
