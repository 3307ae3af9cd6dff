import { RivuzeText } from '#ui/text';

/** Loads what the device's settings show, and shows them. */
export default function NocturoSettingsStarterPage() {
  // Not built yet.
  return <RivuzeText>NocturoSettingsStarterPage</RivuzeText>;
}
