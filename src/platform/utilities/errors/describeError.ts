import { setGlobalMessage } from 'valibot';

// The values in schema errors are removed, because they may be health data or a token.
setGlobalMessage(({ message }) => message.replace(/(:| but) received .*/is, ''));

/** Describes anything that was thrown, for the log: "TimeoutError: Timeout exception". */
export function describeError(error: unknown): string {
  if (error instanceof Error || typeof error === 'string') return String(error);
  try {
    return JSON.stringify(error) ?? typeof error;
  } catch {
    return 'a value that has no JSON form';
  }
}

/** Converts anything that was thrown to an error. */
export function toError(thrown: unknown): Error {
  return thrown instanceof Error ? thrown : new Error(describeError(thrown), { cause: thrown });
}

/** Gets the `code` with which native modules and service clients distinguish their failures. */
export function getErrorCode(error: unknown): string | undefined {
  const hasCode = typeof error === 'object' && error !== null && 'code' in error;
  return hasCode && typeof error.code === 'string' ? error.code : undefined;
}
