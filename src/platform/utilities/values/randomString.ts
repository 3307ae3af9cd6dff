const LENGTH = 8;

/** A short id that connects log lines. It is neither secret nor guaranteed to be unique. */
export function randomString(): string {
  return Array.from({ length: LENGTH }, () => Math.floor(Math.random() * 36).toString(36)).join('');
}
