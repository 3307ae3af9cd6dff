/*
 * Stores the files of body scans per person, session and asset, and serves them to a person who
 * has agreed to backups. Reading prefers uploaded files; for a session of an added history without
 * uploads, they are drawn from the scan's record on request. Two registered callbacks empty the
 * store, one when scans are deleted and one when a person leaves the backup. Person, session and
 * asset together identify a file, and the person is taken from the access token, not from the
 * path.
 */
import { decode, fromUint8Array, isValid, toUint8Array } from 'js-base64';
import * as v from 'valibot';

import { simulatedState } from '#simulator/state';

import { done, json, Refusal } from '../../serving/answers';
import { requirePerson } from '../../serving/credentials';
import type { Route, Service } from '../../serving/Service';
import { findBodyScan } from '../healthData/bodyScans';
import { carryOutDeletions, whenDeleted } from '../healthData/slices/dataDeletion';
import { onBackupLeft } from '../healthData/slices/privacySettings';
import { createVertices, drawPhoto, drawTextureMap } from './bodyModel';
import { UserMetadata } from './computeResult';
import { BODY_BACKUP_HOST } from './configuration';

interface BackedUpFile {
  personId: string;
  sessionId: string;
  assetId: string;
  contentType: string;
  /** The file in Base64. */
  content: string;
  /**
   * In milliseconds. A deletion spares the files written after its cutoff, and drawn files carry
   * 0.
   */
  writtenAt: number;
}

const files = simulatedState<readonly BackedUpFile[]>('cloud.bodyBackup.files', () => []);

// Removes the person's files up to and including the cutoff. What was backed up later stays, as do
// the files of others.
whenDeleted('VBC_SCANS', (personId, before) =>
  files.update((all) =>
    all.filter((file) => file.personId !== personId || file.writtenAt > before),
  ),
);

/** People who have turned the backup off. Their added histories have no files any more. */
const leavers = simulatedState<readonly string[]>('cloud.bodyBackup.leavers', () => []);

// Stored files go at once. Drawn ones are not stored, so the person is noted down to stop them
// from being drawn again; nothing here takes anyone off that list.
onBackupLeft((personId) => {
  files.update((all) => all.filter((file) => file.personId !== personId));
  leavers.update((all) => [...all, personId]);
});

/**
 * The files that were backed up. Those of an added history are drawn only when they are asked for.
 */
export function bodyBackupOf(personId: string): readonly BackedUpFile[] {
  // Deletions that are due must run first, or the files they remove would still be listed.
  carryOutDeletions();
  return files.get().filter((file) => file.personId === personId);
}

/**
 * The parts of a scan record that drawing needs. A scan that wasn't found, or one without these
 * parts, fails the parse and yields no files.
 */
const AddedScan = v.object({
  userMetadata: UserMetadata,
  assets: v.array(v.object({ assetId: v.string(), descriptor: v.string() })),
});

function drawAddedFiles(personId: string, sessionId: string): BackedUpFile[] {
  const scan = v.safeParse(AddedScan, findBodyScan(personId, sessionId));
  const isDrawn = sessionId.startsWith('scan/') && !leavers.get().includes(personId);
  if (!isDrawn || !scan.success) return [];

  const { userMetadata, assets } = scan.output;
  return assets.map(({ assetId, descriptor }) => {
    // The descriptor picks the drawing function, and any descriptor other than these two gets a
    // photo.
    const draw = { textureMap: drawTextureMap, vertices: createVertices }[descriptor] ?? drawPhoto;
    const contentType = descriptor === 'vertices' ? 'application/octet-stream' : 'image/bmp';
    const content = fromUint8Array(draw(userMetadata));
    // The result is not added to the stored files. Each request draws it anew from the same
    // measurements.
    return { personId, sessionId, assetId, contentType, content, writtenAt: 0 };
  });
}

/**
 * The two sources are never mixed: a single uploaded file is enough for the drawn set of that
 * session to be left out.
 */
function filesOf(personId: string, sessionId: string): BackedUpFile[] {
  const sent = bodyBackupOf(personId).filter((file) => file.sessionId === sessionId);
  return sent.length > 0 ? sent : drawAddedFiles(personId, sessionId);
}

/**
 * The claim may be absent. Such a token is readable but holds no consent, so it leads to 403 and
 * not to 400.
 */
const Claims = v.pipe(
  v.string(),
  v.parseJson(),
  v.object({ 'qelt1.orvel.env.privacy-pref.body-backups-enabled': v.optional(v.boolean()) }),
);

/** The token isn't signed: it only carries what the person has chosen. */
function requireConsent({ headers }: Request) {
  // A missing header gives one segment instead of three and ends in the 400 below.
  const segments = (headers.get('x-privacy-context') ?? '').split('.');
  const claims = v.safeParse(Claims, decode(segments[1] ?? ''));
  if (
    segments.length !== 3 ||
    !segments.every((text) => text && isValid(text)) ||
    !claims.success
  ) {
    throw new Refusal(400, "The privacy context token can't be read.");
  }
  // The schema keeps no other keys, so the first value is the consent claim, or undefined if it
  // was absent. Nothing but true counts as agreement.
  if (Object.values(claims.output)[0] !== true) {
    throw new Refusal(403, 'The person has not agreed to backups.');
  }
}

/** Runs the route for a person who has agreed to the backup. */
function agreed(
  answer: (
    request: Request,
    file: Pick<BackedUpFile, 'personId' | 'sessionId' | 'assetId'>,
  ) => ReturnType<Route>,
): Route {
  // Identity is settled before consent, and the route runs only after both. The path of a whole
  // session has no asset id, hence the default.
  return (request, { sessionId = '', assetId = '' }) => {
    const personId = requirePerson(request.headers.get('map')).id;
    requireConsent(request);
    return answer(request, { personId, sessionId, assetId });
  };
}

/** Keeps the files of stored scans for those who want that, until they delete their scans. */
export const bodyBackup = {
  host: BODY_BACKUP_HOST,
  // A build finds this service by the remote configuration.
  settings: {},
  routes: {
    /** @invented */ 'GET /sessions/:sessionId': agreed((_, { personId, sessionId }) =>
      json({ assets: filesOf(personId, sessionId).map(({ assetId }) => ({ assetId })) }),
    ),

    /** @invented */ 'GET /sessions/:sessionId/:assetId': agreed(
      (_, { personId, sessionId, assetId }) => {
        const found = filesOf(personId, sessionId).find((file) => file.assetId === assetId);
        if (!found) throw new Refusal(404, 'There is no such file.');
        // The length must be that of the decoded bytes; the Base64 text is about a third longer.
        const bytes = new Uint8Array(toUint8Array(found.content));
        return new Response(bytes, {
          headers: { 'content-type': found.contentType, 'content-length': String(bytes.length) },
        });
      },
    ),

    // Deleting also works for people who no longer have a backup.
    /** @invented */ 'DELETE /sessions/:sessionId': (request, { sessionId }) => {
      // Touches only files of the person in the token, and succeeds just the same when there are
      // none.
      const personId = requirePerson(request.headers.get('map')).id;
      files.update((all) =>
        all.filter((file) => file.personId !== personId || file.sessionId !== sessionId),
      );
      return done();
    },

    /** @invented */ 'PUT /sessions/:sessionId/:assetId': agreed(async (request, place) => {
      // True if any of the three parts differs, so it is false only for the file that is being
      // replaced.
      const isOther = (file: BackedUpFile) =>
        file.personId !== place.personId ||
        file.sessionId !== place.sessionId ||
        file.assetId !== place.assetId;
      const written: BackedUpFile = {
        ...place,
        contentType: request.headers.get('content-type') ?? 'application/octet-stream',
        content: fromUint8Array(new Uint8Array(await request.arrayBuffer())),
        writtenAt: Date.now(),
      };
      // The upload has been read completely by now, so the list is changed in one step. Writing
      // the same place twice leaves one file, the newer.
      files.update((all) => [...all.filter(isOther), written]);
      return done();
    }),
  },
} satisfies Service;
