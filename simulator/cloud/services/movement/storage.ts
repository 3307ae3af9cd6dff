/*
 * Hands out credentials for uploading films and joins the uploaded chunks of a film into one
 * object. Both routes use the prefix made of account id and person id: the first names it in its
 * answer, the second refuses keys outside it. The prefix has to begin with the account id, because
 * `requireOwnKey` in the object storage compares the start of a key with the account in the token.
 */
import { toUint8Array } from 'js-base64';
import * as v from 'valibot';

import { poolCredentialsFor } from '../../poolCredentials';
import { json, Refusal } from '../../serving/answers';
import { readBody } from '../../serving/readBody';
import type { Service } from '../../serving/Service';
import { issueToken } from '../../tokens';
import { movementBucket } from '../objectStorage/buckets';
import { putObject, storedObjects } from '../objectStorage/objectStore';
import { ofPerson, type Owner } from './access';

const CREDENTIALS_LAST_MS = 3_600_000;

/** The start of the person's keys in the storage, with a slash at its end. */
export const prefixOf = ({ accountId, personId }: Owner) => `${accountId}/${personId}/`;

/** The chunks of a film are named by their numbers: "…/1", "…/2". */
function chunksIn(folder: string) {
  // In the folder "a/b", the key "a/b/12" gives 12. Other names give NaN, which fails `>= 0` and
  // is left out. Sorting by number puts 10 after 2, where text order would put it before.
  const numberOf = (key: string) => Number(key.slice(folder.length + 1));
  return storedObjects(`${folder}/`)
    .filter(({ bucket, key }) => bucket === movementBucket.name && numberOf(key) >= 0)
    .sort((a, b) => numberOf(a.key) - numberOf(b.key));
}

const Merge = v.object({ destination: v.string(), chunksSource: v.string() });

/** Routes that tell where to store films, and that join a film's chunks. */
export const storageRoutes = {
  /** @invented */ 'GET /storage-credentials/v1': ofPerson((_, owner) => {
    const { accountId } = owner;
    const expiresAt = Date.now() + CREDENTIALS_LAST_MS;
    const { name: bucket, region, poolId, keyId } = movementBucket;
    return json({
      credentials: poolCredentialsFor(
        poolId,
        issueToken({ kind: 'account', accountId, expiresAt }),
      ),
      temporary: {
        region,
        bucket,
        prefix: prefixOf(owner),
        cseCmkId: 'simulated-client-key',
        sseKeyId: keyId,
      },
    });
  }),

  'POST /merge-chunks/v1': ofPerson(async (request, owner) => {
    const { destination, chunksSource } = await readBody(request, Merge);
    // The slash at the prefix's end matters: without it, person "12" would also match the keys of
    // "123".
    if (![destination, chunksSource].every((key) => key.startsWith(prefixOf(owner)))) {
      throw new Refusal(403, "The key is another person's.");
    }
    const chunks = chunksIn(chunksSource);
    const [first] = chunks;
    if (!first) throw new Refusal(404, 'There are no chunks.');

    // Each chunk is base64 of its own, so it is decoded before the bytes are joined.
    const whole = chunks.flatMap(({ content }) => [...toUint8Array(content)]);
    const place = { bucket: movementBucket.name, key: destination };
    // The film takes the content type of its first chunk. The chunks themselves stay stored.
    putObject(place, Uint8Array.from(whole), first.contentType);
    return json({});
  }),
} satisfies Service['routes'];
