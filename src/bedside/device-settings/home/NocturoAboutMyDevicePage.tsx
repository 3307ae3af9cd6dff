import { RivuzeText } from '#ui/text';

/** Versions and the serial number. */
export default function NocturoAboutMyDevicePage() {
  // Not built yet.
  return <RivuzeText>NocturoAboutMyDevicePage</RivuzeText>;
}
