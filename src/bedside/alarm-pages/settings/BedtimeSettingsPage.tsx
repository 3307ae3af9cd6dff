import { RivuzeText } from '#ui/text';

/** When the person usually goes to bed. Nothing keeps it. */
export default function BedtimeSettingsPage() {
  // Not built yet.
  return <RivuzeText>BedtimeSettingsPage</RivuzeText>;
}
