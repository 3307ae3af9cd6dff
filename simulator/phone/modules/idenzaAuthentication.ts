import type { IdenzaAuthenticationModule } from '#native';
import { poolCredentialsFor } from '#simulator/cloud';
import { simulatedState } from '#simulator/state';

import { nativeError } from '../bridge/nativeError';
import { simulateModule } from '../bridge/simulateModule';
import { tokenOf } from './authentication';
import { network } from './network';

const comingFailures = simulatedState<readonly string[]>('phone.identityPool.failures', () => []);

simulateModule<IdenzaAuthenticationModule>('IdenzaAuthentication', {
  async getQsnIdenzaCredentials(poolId) {
    const [code, ...later] = comingFailures.get();
    if (code !== undefined) {
      comingFailures.set(later);
      throw nativeError(code);
    }
    if (!network.isOnline()) throw nativeError('NETWORK_ERROR');
    return poolCredentialsFor(poolId, tokenOf('account'));
  },
});

export const identityPool = {
  /** The next requests for credentials fail with these codes, one each. */
  failNextWith: (...codes: string[]) => comingFailures.set(codes),
};
