import { expect, test } from 'vitest';

import { poolCredentialsFor, readToken } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { QsnIdenzaCredentials } from './QsnIdenzaCredentials';

test("a refresh brings the pool's credentials for the account, or the phone's failure", async () => {
  simulatedPhone.reset({ signedIn: true });
  simulatedPhone.identityPool.failNextWith('MAP_IOS_ERROR-1');
  const credentials = new QsnIdenzaCredentials('media-pool', 'north-1');
  const refresh = () => new Promise((resolve) => credentials.refresh(resolve));

  expect(await refresh()).toMatchObject({ code: 'MAP_IOS_ERROR-1' });
  expect(credentials.sessionToken).toBe('');

  expect(await refresh()).toBeUndefined();
  expect(readToken(credentials.sessionToken)?.accountId).toBe('maya');
  expect(credentials).toMatchObject(poolCredentialsFor('media-pool', credentials.sessionToken));
  expect(credentials.needsRefresh()).toBe(true);
});
