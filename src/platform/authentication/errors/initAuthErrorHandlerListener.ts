import { onAuthenticationError } from '#native';

import { keepSignedInIds } from '../session/signedInIds';
import { invalidateTokens } from '../tokens/tokenCache';
import { registerAuthErrorHandlerListener, reportAuthError } from './authErrorListeners';

let isListening = false;

/** Starts listening to failures that the phone reports by itself. Repeated calls do nothing. */
export function initAuthErrorHandlerListener(): void {
  if (isListening) return;
  isListening = true;

  onAuthenticationError(reportAuthError);
  registerAuthErrorHandlerListener(({ type }) => {
    if (type === 'USER_HAS_LOGGED_OUT') invalidateTokens();
  });
  keepSignedInIds();
}
