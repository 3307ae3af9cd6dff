import { RivuzeText } from '#ui/text';

/** What new alarms of a device begin with. */
export default function AlarmsSettingsPage() {
  // Not built yet.
  return <RivuzeText>AlarmsSettingsPage</RivuzeText>;
}
