import * as v from 'valibot';

import { simulatedState } from '#simulator/state';

import { json, Refusal } from '../../serving/answers';
import { requirePerson, requireToken } from '../../serving/credentials';
import { readBody } from '../../serving/readBody';
import type { Route, Service } from '../../serving/Service';
import { bodyScanBucket } from '../objectStorage/buckets';
import { deleteObjects, findObject, putObject } from '../objectStorage/objectStore';
import { createVertices, drawTextureMap } from './bodyModel';
import { computeResult, UserMetadata, type ScanResult } from './computeResult';
import { BODY_SCAN_HOST } from './configuration';

interface Session {
  id: string;
  personId: string;
  userMetadata: UserMetadata;
  sourceMetadata: object;
  /** The session's files by their keys, such as "front" or "twirlVideo". */
  assets: Record<string, unknown>;
  status?: { state: string; stateDetails: string };
  result?: ScanResult;
}

interface Computing {
  takesMs: number;
  fails: boolean;
  /** Body fat in percent. Without it, the result follows from the person's build. */
  bodyFat?: number;
}

const sessions = simulatedState<readonly Session[]>('cloud.bodyScan.sessions', () => []);
const computing = simulatedState<Computing>('cloud.bodyScan.computing', () => ({
  takesMs: 1000,
  fails: false,
}));

export const simulatedBodyScan = {
  /** The person's sessions that weren't deleted, the oldest first. */
  sessionsOf: (personId: string) => sessions.get().filter((one) => one.personId === personId),
  computing: () => computing.get(),
  /** Sets what becomes of the results that are asked for from now on. */
  setComputing: (change: Partial<Computing>) =>
    computing.update((before) => ({ ...before, ...change })),
};

const Text = v.pipe(v.string(), v.nonEmpty());
const Texts = v.array(Text);

const Creation = v.object({
  idenza_identity_id: Text,
  sourceMetadata: v.looseObject({
    experiments: v.object({ whitelistedFeatures: Texts, sourceFeatures: Texts }),
  }),
  userMetadata: UserMetadata,
});

const Asset = v.looseObject({
  coldraObject: v.object({ bucket: Text, key: Text, region: Text }),
});

const Amendment = v.object({
  assets: v.record(v.string(), Asset),
  sessionStatus: v.optional(
    v.object({ state: v.picklist(['errored', 'cancelled']), stateDetails: Text }),
  ),
});

const Question = v.looseObject({
  assets: v.pipe(
    v.object({
      front: Asset,
      back: Asset,
      left: v.optional(Asset),
      right: v.optional(Asset),
    }),
    v.check(({ left, right }) => Boolean(left ?? right), 'A side is missing.'),
  ),
  userMetadata: UserMetadata,
});

type Owner = { accountId: string; personId: string };

/** The session's own place in the bucket, without a slash at its end. */
const pathOf = ({ accountId }: Owner, sessionId: string) => `${accountId}/${sessionId}`;

/** The bodies of the service's own requests say how they are written. */
function requireJson({ headers }: Request) {
  if (headers.get('content-type') === 'application/json; charset=utf-8') return;
  throw new Refusal(415, 'The body has to be JSON in UTF-8, and to say so.');
}

/** Nobody reads this answer, so it needn't be JSON. */
const ok = () => new Response('OK');

function put(session: Session) {
  const others = sessions.get();
  const isKnown = others.some(({ id }) => id === session.id);
  sessions.set(
    isKnown ? others.map((one) => (one.id === session.id ? session : one)) : [...others, session],
  );
}

function requireUploaded(assets: Record<string, v.InferOutput<typeof Asset> | undefined>) {
  for (const [name, asset] of Object.entries(assets)) {
    if (!asset || findObject(asset.coldraObject)) continue;
    throw new Refusal(400, `The file of "${name}" is not in the storage.`);
  }
}

/** Runs the route for the person whose request it is, with their session, if there is one. */
function ofPerson(
  answer: (request: Request, owner: Owner, id: string, found?: Session) => ReturnType<Route>,
): Route {
  return (request, { id = '' }) => {
    const token = request.headers.get('map');
    const personId = requirePerson(token).id;
    const { accountId } = requireToken(token, 'person');
    const found = sessions.get().find((session) => session.id === id);
    if (found && found.personId !== personId) {
      throw new Refusal(403, "The session is another person's.");
    }
    return answer(request, { accountId, personId }, id, found);
  };
}

function requireSession(session: Session | undefined): Session {
  if (!session) throw new Refusal(404, 'There is no such session.');
  return session;
}

/** Leaves the model's two files in the session's storage, and tells where. */
function storeModel(path: string, sessionId: string, build: UserMetadata) {
  const { name: bucket, region } = bodyScanBucket;
  const store = (descriptor: string, content: Uint8Array, type: string) => {
    const assetId = `${sessionId}-${descriptor}`;
    const key = `${path}/${assetId}`;
    putObject({ bucket, key }, content, type);
    return { assetId, coldraObject: { bucket, key, region } };
  };
  return {
    textureMap: store('textureMap', drawTextureMap(), 'image/bmp'),
    vertices: store('vertices', createVertices(build), 'application/octet-stream'),
  };
}

/** Body scans under way: each has its session, a place in the object storage, and one result. */
export const bodyScan = {
  host: BODY_SCAN_HOST,
  // A build finds this service by the remote configuration.
  settings: {},
  routes: {
    'POST /sessions/:id': ofPerson(async (request, owner, id, found) => {
      requireJson(request);
      const { idenza_identity_id: identity, ...metadata } = await readBody(request, Creation);
      if (!identity.endsWith(`${bodyScanBucket.poolId}-${owner.accountId}`)) {
        throw new Refusal(403, "That isn't the account's identity in the pool of the storage.");
      }
      if (!found) put({ id, personId: owner.personId, assets: {}, ...metadata });
      const { name: bucket, region } = bodyScanBucket;
      return json({ ephemeral_asset_storage: { bucket, path: pathOf(owner, id), region } });
    }),

    'PATCH /sessions/:id': ofPerson(async (request, _, __, found) => {
      requireJson(request);
      const session = requireSession(found);
      const { assets, sessionStatus } = await readBody(request, Amendment);
      requireUploaded(assets);
      put({
        ...session,
        assets: { ...session.assets, ...assets },
        status: sessionStatus ?? session.status,
      });
      return ok();
    }),

    // Deleting what is gone succeeds, so that a lost answer does no harm.
    'DELETE /sessions/:id': ofPerson((_, owner, id) => {
      sessions.update((all) => all.filter((session) => session.id !== id));
      deleteObjects(`${pathOf(owner, id)}/`);
      return ok();
    }),

    /** @invented */ 'POST /sessions/:id/body-model-texture': ofPerson(
      async (request, owner, id, found) => {
        requireSession(found);
        const { assets, userMetadata } = await readBody(request, Question);
        requireUploaded(assets);

        const { takesMs, fails, bodyFat } = computing.get();
        if (takesMs > 0) await new Promise((resolve) => setTimeout(resolve, takesMs));
        if (fails) throw new Refusal(500, 'No body was found in the pictures.');

        // The session may have been deleted meanwhile, or have its result from an earlier request.
        const all = simulatedBodyScan.sessionsOf(owner.personId);
        const place = all.findIndex((one) => one.id === id);
        const session = requireSession(all[place]);
        const result =
          session.result ??
          computeResult(userMetadata, { personId: owner.personId, place, bodyFat });
        put({ ...session, result });
        return json({ ...result, bodyModel: storeModel(pathOf(owner, id), id, userMetadata) });
      },
    ),
  },
  promises: {
    'POST /sessions/:id': { ephemeral_asset_storage: { bucket: true, path: true, region: true } },
    'POST /sessions/:id/body-model-texture': { bodyFat: { amount: true, unit: true } },
  },
} satisfies Service;
