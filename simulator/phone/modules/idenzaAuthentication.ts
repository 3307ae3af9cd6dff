import type { IdenzaAuthenticationModule } from '#native';
import { poolCredentialsFor } from '#simulator/cloud';
import { simulatedState } from '#simulator/state';

import { nativeError } from '../bridge/nativeError';
import { simulateModule } from '../bridge/simulateModule';
import { requireAccount, tokenOf } from './authentication';
import { network } from './network';

const comingFailures = simulatedState<readonly string[]>('phone.identityPool.failures', () => []);

/** Uses up one of the failures that were requested. */
function reachPool() {
  const [code, ...later] = comingFailures.get();
  if (code !== undefined) {
    comingFailures.set(later);
    throw nativeError(code);
  }
  if (!network.isOnline()) throw nativeError('NETWORK_ERROR');
}

simulateModule<IdenzaAuthenticationModule>('IdenzaAuthentication', {
  async getQsnIdenzaCredentials(poolId) {
    reachPool();
    return poolCredentialsFor(poolId, tokenOf('account'));
  },
  async getEphemeralIdenzaId(poolId, region) {
    reachPool();
    return `${region}:${poolId}-${requireAccount().id}`;
  },
});

export const identityPool = {
  /** Fails the next requests for credentials or an identity with these codes, one each. */
  failNextWith: (...codes: string[]) => comingFailures.set(codes),
};
