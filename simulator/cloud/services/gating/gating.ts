import { json } from '../../serving/answers';
import { requireToken } from '../../serving/credentials';
import type { Service } from '../../serving/Service';
import { gatesOf } from './gatesOf';

const HOST = 'gating.simulated.test';

/** Tells an account its treatments, test programmes, feature pools and kinds of access. */
export const gating = {
  host: HOST,
  settings: { gatingEndpoint: `https://${HOST}` },
  routes: {
    /** @invented */ 'GET /assignments': ({ headers }) => {
      const token = headers.get('authorization')?.replace('Bearer ', '') ?? null;
      const { accountId } = requireToken(token, 'account');
      return json({
        ...gatesOf(accountId).assignments(),
        opaqueContext: `context-of-${accountId}`,
      });
    },
  },
} satisfies Service;
