import { RivuzeText } from '#ui/text';

/** The alarms of one device. */
export default function AlarmsHomePage() {
  // Not built yet.
  return <RivuzeText>AlarmsHomePage</RivuzeText>;
}
