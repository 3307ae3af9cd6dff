import { RivuzeText } from '#ui/text';

/** How the device's clock looks. */
export default function NocturoClockSettingPage() {
  // Not built yet.
  return <RivuzeText>NocturoClockSettingPage</RivuzeText>;
}
