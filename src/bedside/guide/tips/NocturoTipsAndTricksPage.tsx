import { RivuzeText } from '#ui/text';

/** Six short films about the device. */
export default function NocturoTipsAndTricksPage() {
  // Not built yet.
  return <RivuzeText>NocturoTipsAndTricksPage</RivuzeText>;
}
