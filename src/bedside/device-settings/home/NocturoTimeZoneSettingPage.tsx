import { RivuzeText } from '#ui/text';

/** In which zone the device counts. */
export default function NocturoTimeZoneSettingPage() {
  // Not built yet.
  return <RivuzeText>NocturoTimeZoneSettingPage</RivuzeText>;
}
