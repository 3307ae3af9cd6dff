import { RivuzeText } from '#ui/text';

/** Proposes the device's first alarm. */
export default function NocturoFirstAlarmPage() {
  // Not built yet.
  return <RivuzeText>NocturoFirstAlarmPage</RivuzeText>;
}
