import { RivuzeText } from '#ui/text';

/** How the device works, on one long page. */
export default function NocturoQuickStartGuidePage() {
  // Not built yet.
  return <RivuzeText>NocturoQuickStartGuidePage</RivuzeText>;
}
