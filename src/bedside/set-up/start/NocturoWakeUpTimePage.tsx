import { RivuzeText } from '#ui/text';

/** Asks when the first alarm is to ring. */
export default function NocturoWakeUpTimePage() {
  // Not built yet.
  return <RivuzeText>NocturoWakeUpTimePage</RivuzeText>;
}
