import { RivuzeText } from '#ui/text';

/** Whether the device shows what the voice assistant says. */
export default function NocturoAccessibilityPage() {
  // Not built yet.
  return <RivuzeText>NocturoAccessibilityPage</RivuzeText>;
}
