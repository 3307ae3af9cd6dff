import { AccessibilityInfo } from 'react-native';

import { formatAccessible } from '#ui/strings';

interface Words {
  text: string;
  /** Whether the words interrupt other speech. */
  interrupts?: boolean;
  /** Called when the words have been sent to the screen reader. */
  onSaid?: () => void;
}

/**
 * How long to wait before an announcement. The text may still change in this time, for example when
 * the reason of a failure becomes known.
 */
const PAUSE_MS = 100;

const waiting = new Set<Words>();
let pause: ReturnType<typeof setTimeout> | undefined;

const asSentence = (text: string) => (/[.!?…]$/.test(text) ? text : `${text}.`);

function speak() {
  const words = [...waiting];
  waiting.clear();
  for (const { onSaid } of words) onSaid?.();

  const texts = [...new Set(words.map(({ text }) => formatAccessible(text.trim())))].filter(
    Boolean,
  );
  const [first, ...others] = texts;
  if (first === undefined) return;
  AccessibilityInfo.announceForAccessibilityWithOptions(
    others.length > 0 ? texts.map(asSentence).join(' ') : first,
    { queue: !words.some(({ interrupts }) => interrupts) },
  );
}

/**
 * Makes the phone's screen reader say these words, though its focus is elsewhere. Simultaneous ones
 * are combined, without repeats, because on a phone an announcement can cut off the one before.
 * Returns a function that cancels the words if they haven't been said.
 */
export function announce(words: Words): () => void {
  clearTimeout(pause);
  pause = setTimeout(speak, PAUSE_MS);
  waiting.add(words);
  return () => void waiting.delete(words);
}
