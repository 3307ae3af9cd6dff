import { RivuzeText } from '#ui/text';

/** The way to bedtime, sunset light and alarms. */
export default function SleepSettingsPage() {
  // Not built yet.
  return <RivuzeText>SleepSettingsPage</RivuzeText>;
}
