import { simulatedState } from '#simulator/state';

const MESSAGES_KEPT = 20;

interface Message {
  /** The recipient: an e-mail address or a mobile number. */
  to: string;
  code: string;
  sentAt: number;
}

const messages = simulatedState<readonly Message[]>('phone.inbox', () => []);

/**
 * Sends a new code of six digits, which is unique in the inbox. None begins with 0, so "000000" is
 * always wrong.
 */
export function sendCode(to: string): string {
  const code = String(100_000 + Math.floor(Math.random() * 900_000));
  if (messages.get().some((message) => message.code === code)) return sendCode(to);

  messages.update((all) => [...all, { to, code, sentAt: Date.now() }].slice(-MESSAGES_KEPT));
  return code;
}

/** Everybody's e-mails and text messages with one-time codes. */
export const inbox = {
  /** All messages, the oldest first. */
  messages: () => messages.get(),

  latestCode(): string {
    const latest = messages.get().at(-1);
    if (!latest) throw new Error('No code has been sent.');
    return latest.code;
  },
};
