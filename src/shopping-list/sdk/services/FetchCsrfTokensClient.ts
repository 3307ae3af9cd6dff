import * as v from 'valibot';

import { storeCsrfTokens } from '../store/actions';
import type { CsrfToken } from '../store/state';
import { getSdkStore } from '../store/store';
import { connectToLists } from './connectToLists';

const Tokens = v.object({
  tokens: v.array(v.object({ name: v.string(), value: v.string() })),
});

function createClient(
  baseUrl: string,
  getMoreHeaders: Parameters<typeof connectToLists>[2],
  authTokenGetter: Parameters<typeof connectToLists>[1],
) {
  const { ask } = connectToLists(baseUrl, authTokenGetter, getMoreHeaders);

  return {
    /** Fetches the tokens into the SDK's store, and gives them. */
    async getCsrfTokens(personId?: string): Promise<readonly CsrfToken[]> {
      const { tokens } = await ask(Tokens, {
        name: 'getCsrfTokens',
        path: 'csrf-tokens',
        personId,
      });
      getSdkStore().dispatch(storeCsrfTokens(tokens));
      return tokens;
    },
  };
}

let instance: ReturnType<typeof createClient> | undefined;

/** Fetches the tokens against request forgery. There is one, for the address that came first. */
export const FetchCsrfTokensClient = {
  getInstance: (...connection: Parameters<typeof createClient>) =>
    (instance ??= createClient(...connection)),
};
