const LENGTH = 8;

/** A short tag that ties log lines together. It is neither secret nor sure to be unique. */
export function randomString(): string {
  return Array.from({ length: LENGTH }, () => Math.floor(Math.random() * 36).toString(36)).join('');
}
