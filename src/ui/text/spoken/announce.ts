import { AccessibilityInfo } from 'react-native';

import { formatAccessible } from '#ui/strings';

interface Words {
  text: string;
  /** They are said amid other speech, which then ends. */
  interrupts?: boolean;
  /** Called once they are on their way to the screen reader. */
  onSaid?: () => void;
}

/** In which a text may still turn into another, as when it's found out why something has failed. */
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
 * Has the phone's screen reader say this, though its focus is elsewhere. What comes at the same time
 * is said in one go, and once: on a phone, an announcement can cut off the one before. Returns what
 * takes the words back, if they haven't been said.
 */
export function announce(words: Words): () => void {
  clearTimeout(pause);
  pause = setTimeout(speak, PAUSE_MS);
  waiting.add(words);
  return () => void waiting.delete(words);
}
