import { NativeAuthentication } from '#native';

import { directedId } from './session/signedInIds';
import { accountAccessToken, qsnKvtAccessToken } from './tokens/tokenCache';

/** What stands for the whole account, whoever its current person is. */
export const AccountAuthentication = {
  /** Kept for half an hour. It goes after "Bearer " in an `Authorization` header. */
  getAccountAccessToken: accountAccessToken.get,
  /** The login service's token, kept for half an hour. */
  getQsnKvtAccessToken: qsnKvtAccessToken.get,
  getDirectedId: directedId.get,
  /** The value of a `Cookie` header. */
  getCustomerMapCookies: async (): Promise<string> => NativeAuthentication.getCustomerMapCookies(),
};
