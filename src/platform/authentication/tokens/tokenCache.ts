import { NativeAuthentication } from '#native';
import {
  applyDecorators,
  platformMetricRecorder,
  recordDuration,
  successRatePromiseFunction,
  timedPromiseFunction,
} from '#platform/metrics';
import {
  cache,
  executeWithTimeout,
  isTimeBetweenAppStateChange,
  monotonicNow,
  THIRTY_MINUTES_MS,
} from '#platform/utilities';

import {
  logCacheTokenEvent,
  logTokenCacheInvalidated,
  logTokenCacheInvalidationRequest,
} from '../analytics';
import { codeOrNameOf } from '../errors/authError';
import { reportingFailure } from '../errors/authErrorListeners';
import { waitUntilPersonIsKnown } from '../person/personChange';
import { currentPersonId, directedId } from '../session/signedInIds';

const TOKEN_KINDS = {
  MAP_ACCESS: {
    getter: 'getAccessToken',
    refreshMethod: 'Authentication.AccessTokenRefresh',
    invalidateMethod: 'Authentication.AccessTokenInvalidate',
  },
  MAP_ACCOUNT_ACCESS: {
    getter: 'getAccountAccessToken',
    refreshMethod: 'Authentication.AccountAccessTokenRefresh',
    invalidateMethod: 'Authentication.AccountAccessTokenInvalidate',
  },
  QSN_KVT_ACCESS: {
    getter: 'getQsnKvtAccessToken',
    refreshMethod: 'Authentication.QsnKvtAccessTokenRefresh',
    invalidateMethod: 'Authentication.QsnKvtAccessTokenInvalidate',
  },
} as const;

type TokenKind = keyof typeof TOKEN_KINDS;

/**
 * Records how long the phone needed for a token. If the application was in the background
 * meanwhile, that is recorded separately, because it says little about the phone's speed.
 */
function recordAccessTokenTime(startedAt: number): void {
  const endedAt = monotonicNow();
  const span = isTimeBetweenAppStateChange(startedAt, endedAt) ? 'inactive' : 'active';
  const source = `Auth.NativeAuthentication.getAccessToken.${span}`;
  recordDuration(source, endedAt - startedAt, 'ExecutionTime');
}

async function fetchToken(kind: TokenKind): Promise<string> {
  const { getter } = TOKEN_KINDS[kind];
  const measured = applyDecorators(
    'Auth',
    `NativeAuthentication.${getter}`,
    timedPromiseFunction,
    successRatePromiseFunction,
  );
  // Asks the phone for a token, with a time limit: all callers share this call, so one that never
  // ends would block every request.
  const askPhone = measured(() => executeWithTimeout(() => NativeAuthentication[getter]()));

  const startedAt = monotonicNow();
  try {
    const token = await reportingFailure(askPhone);
    if (kind === 'MAP_ACCESS') recordAccessTokenTime(startedAt);
    logCacheTokenEvent(kind);
    return token;
  } catch (failure) {
    logCacheTokenEvent(kind, codeOrNameOf(failure));
    throw failure;
  }
}

function createTokenCache(kind: TokenKind) {
  const { refreshMethod, invalidateMethod } = TOKEN_KINDS[kind];
  let fetches = 0;
  const [getCached, drop] = cache(() => {
    fetches += 1;
    return fetchToken(kind);
  }, THIRTY_MINUTES_MS);

  async function get(): Promise<string> {
    const fetchesBefore = fetches;
    const pending = getCached();
    // This counts 1 for a miss, and 0 for a hit.
    platformMetricRecorder.recordCounter(refreshMethod, 'Count', fetches - fetchesBefore);
    const token = await pending;
    // After this wait, callers can tell whether the token is still theirs.
    await waitUntilPersonIsKnown();
    return token;
  }

  function invalidate(): void {
    platformMetricRecorder.recordCounter(invalidateMethod, 'Count', 1);
    logTokenCacheInvalidated(kind);
    drop();
  }

  return { get, invalidate };
}

export const accessToken = createTokenCache('MAP_ACCESS');
export const accountAccessToken = createTokenCache('MAP_ACCOUNT_ACCESS');
export const qsnKvtAccessToken = createTokenCache('QSN_KVT_ACCESS');

/**
 * Clears all three tokens, and the ids of their owners. A token that is still being loaded only
 * goes to the callers that wait for it.
 */
export function invalidateTokens(): void {
  logTokenCacheInvalidationRequest();
  for (const token of [accountAccessToken, accessToken, qsnKvtAccessToken]) token.invalidate();
  for (const id of [directedId, currentPersonId]) id.drop();
}
