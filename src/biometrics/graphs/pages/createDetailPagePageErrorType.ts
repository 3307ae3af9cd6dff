import type { NetworkErrorType } from '#ui/pages';

export function createDetailPagePageErrorType(
  isConnected: boolean,
  isError: boolean,
): NetworkErrorType | undefined {
  if (!isError) return undefined;
  return isConnected ? 'GenericError' : 'ConnectionError';
}
