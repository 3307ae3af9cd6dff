import { RivuzeText } from '#ui/text';

/** How bright the sunset light begins, and how long it takes. */
export default function SunsetLightSettingsPage() {
  // Not built yet.
  return <RivuzeText>SunsetLightSettingsPage</RivuzeText>;
}
