import * as v from 'valibot';

const PREFIX = 'simulated-token';

const Claims = v.object({
  kind: v.picklist(['person', 'account', 'login']),
  accountId: v.pipe(v.string(), v.nonEmpty()),
  personId: v.optional(v.string()),
  /** The end of the token's life, in epoch milliseconds. */
  expiresAt: v.pipe(v.number(), v.finite()),
});

export type TokenClaims = v.InferOutput<typeof Claims>;

/**
 * A token spells out what it stands for, as phone and services may share no memory:
 * "simulated-token:person:maya:person-maya:1798200000000:k3x9f0ab". No two are alike.
 */
export function issueToken({ kind, accountId, personId = '', expiresAt }: TokenClaims): string {
  const serial = Math.random().toString(36).slice(2, 10);
  return [PREFIX, kind, accountId, personId, expiresAt, serial].map(encodeURIComponent).join(':');
}

/** What a token says, expired or not; nothing if the text is no token. */
export function readToken(token: string): TokenClaims | undefined {
  try {
    const [prefix, kind, accountId, personId, expiresAt, serial] = token
      .split(':')
      .map(decodeURIComponent);
    if (prefix !== PREFIX || !serial) return undefined;
    return v.parse(Claims, {
      kind,
      accountId,
      personId: personId || undefined,
      expiresAt: Number(expiresAt),
    });
  } catch {
    return undefined;
  }
}
