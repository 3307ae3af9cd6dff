import { NativeAuthentication } from '#native';

import { directedId } from './session/signedInIds';
import { accountAccessToken, qsnKvtAccessToken } from './tokens/tokenCache';

/** Tokens for the whole account, whoever its current person is. */
export const AccountAuthentication = {
  /**
   * The account's access token, cached for half an hour. It follows "Bearer " in an `Authorization`
   * header.
   */
  getAccountAccessToken: accountAccessToken.get,
  /** The login service's token, cached for half an hour. */
  getQsnKvtAccessToken: qsnKvtAccessToken.get,
  getDirectedId: directedId.get,
  /** The account's cookies, as the value of a `Cookie` header. */
  getCustomerMapCookies: async (): Promise<string> => NativeAuthentication.getCustomerMapCookies(),
};
