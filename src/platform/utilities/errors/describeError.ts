import { setGlobalMessage } from 'valibot';

// What came in the place of a text or a number may be a figure of somebody's body, or a token.
setGlobalMessage(({ message }) => message.replace(/(:| but) received .*/is, ''));

/** Whatever was thrown, as a text for the log: "TimeoutError: Timeout exception". */
export function describeError(error: unknown): string {
  if (error instanceof Error || typeof error === 'string') return String(error);
  try {
    return JSON.stringify(error) ?? typeof error;
  } catch {
    return 'a value that has no JSON form';
  }
}

/** Whatever was thrown, as an error. */
export function toError(thrown: unknown): Error {
  return thrown instanceof Error ? thrown : new Error(describeError(thrown), { cause: thrown });
}

/** The `code` by which native modules and service clients tell their failures apart. */
export function getErrorCode(error: unknown): string | undefined {
  const hasCode = typeof error === 'object' && error !== null && 'code' in error;
  return hasCode && typeof error.code === 'string' ? error.code : undefined;
}
