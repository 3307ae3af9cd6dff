import { decode, encode } from 'js-base64';
import { DateTime } from 'luxon';
import * as v from 'valibot';

import {
  deleteFile,
  fromFileName,
  listFiles,
  moveFile,
  openDirectory,
  readFile,
  toFileName,
  writeFile,
} from '#native/files';
import { createPersonCheck } from '#platform/authentication';
import { isRefusedForGood, orNull } from '#platform/health-data';
import { createUploads } from '#platform/uploads';
import {
  createLogger,
  createSerialQueue,
  describeError,
  filterMap,
  parseJson,
  readableItemsOf,
} from '#platform/utilities';

import { deleteVbcSession } from '../cloud';
import { ExtractedFrame, ScanUserMetadata } from '../common';
import { NewBodyScan, storeVisualBodyComposition } from './newRecords';
import { isPart, openPlaces, type Places } from './places';
import { Time } from './records';
import { awaitedResultsChanged, isRefused, noteRefusal } from './refusals';

const log = createLogger('VbcAssetService');

/**
 * The note about a scan while its result is still to come. A field that can't be read doesn't
 * affect the others.
 */
const TurnedNote = v.object({
  /** The person's data. Null if it can't be read. */
  person: orNull(ScanUserMetadata),
  detectionType: v.fallback(v.picklist(['H2K', 'Full']), 'Full'),
  takenAt: v.fallback(Time, () => DateTime.now().toISO()),
  frames: v.fallback(readableItemsOf('photos of a waiting scan', ExtractedFrame), []),
});

/** A scan for which its person has turned, and whose result is still to come. */
export interface TurnedScan extends v.InferOutput<typeof TurnedNote> {
  vbcSessionId: string;
}

type Ending = (sessionId: string, places: Places) => Promise<void>;

interface Capture {
  /** The places of the person who is filmed, even if another one is current at the end. */
  places?: Places;
  end?: Ending;
}

/** The captures of this run, by their sessions. */
const captures = new Map<string, Capture>();

/** Steps run in turn, so that a late photo can't come between two steps of an ending. */
const inTurn = createSerialQueue();

function captureOf(sessionId: string): Capture {
  const capture = captures.get(sessionId) ?? {};
  captures.set(sessionId, capture);
  return capture;
}

/** Finds the session of a photo. The photo's id begins with the session's. */
function sessionOf(photoId: string): string {
  const sessionId = /^(.+)-(?:front|left|back|right)Image\.jpg$/.exec(photoId)?.[1];
  if (sessionId === undefined) throw new Error(`The file ${photoId} belongs to no capture.`);
  return sessionId;
}

/** Files that were kept in this run, and that no page of the history has named yet. */
export const unnamedFiles = new Set<string>();

const directoryOf = (sessionId: string, { pending }: Places) =>
  `${pending}/${toFileName(sessionId)}`;

/**
 * The note about a scan in its capture's directory, from the end of the turn until the files are
 * kept.
 */
const SCAN_FILE = 'scan.json';

/** Leaves everything as it is, until somebody continues the scan. */
const leave: Ending = async () => {};

/**
 * Deletes a capture's files. The empty directory stays, to remind the next start of a session that
 * is still to be deleted.
 */
const discard: Ending = async (sessionId, places) => {
  const directory = directoryOf(sessionId, places);
  // The note goes first, or the scan would go on after a kill.
  await deleteFile(`${directory}/${SCAN_FILE}`);
  awaitedResultsChanged.next();
  const files = await listFiles(directory);
  await Promise.all(files.map(({ name }) => deleteFile(`${directory}/${name}`)));
};

const keep: Ending = async (sessionId, places) => {
  const directory = directoryOf(sessionId, places);
  const files = (await listFiles(directory)).filter(
    (file) => !isPart(file) && file.name !== SCAN_FILE,
  );
  files.forEach(({ name }) => unnamedFiles.add(name));
  // A deletion of all data may have removed the directory since the places were opened.
  const kept = await openDirectory(`${places.name}/kept`);
  await Promise.all(files.map(({ name }) => moveFile(`${directory}/${name}`, `${kept}/${name}`)));
  await deleteFile(directory);
};

export async function getPendingPath(assetId: string, sessionId: string): Promise<string> {
  const capture = captureOf(sessionId);
  capture.places ??= await openPlaces();
  const directory = `${capture.places.name}/pending/${toFileName(sessionId)}`;
  return `${await openDirectory(directory)}/${toFileName(assetId)}`;
}

async function finish(sessionId: string): Promise<void> {
  const { places, end } = captureOf(sessionId);
  if (places) await end?.(sessionId, places);
}

/** Writes a file into a capture's directory. The capture may have ended before. */
function addFile(
  name: string,
  sessionId: string,
  write: (path: string) => Promise<void>,
): Promise<string> {
  return inTurn(async () => {
    const path = await getPendingPath(name, sessionId);
    await write(path);
    await finish(sessionId);
    return path;
  });
}

export const moveAssetToCache = (fileUri: string, assetId: string): Promise<string> =>
  addFile(assetId, sessionOf(assetId), async (path) => {
    // If a scan goes on after a kill, its photos are there already.
    if (path !== fileUri) await moveFile(fileUri, path);
  });

/** Writes the note from which a scan goes on after a kill. */
export async function noteScan(scan: NewBodyScan | TurnedScan): Promise<void> {
  await addFile(SCAN_FILE, scan.vbcSessionId, (path) =>
    writeFile(path, encode(JSON.stringify(scan))),
  );
  awaitedResultsChanged.next();
}

function endCapture(sessionId: string, end: Ending): Promise<void> {
  captureOf(sessionId).end = end;
  return inTurn(() => finish(sessionId));
}

export const keepPendingAssets = (sessionId: string): Promise<void> => endCapture(sessionId, keep);
export const deletePendingAssets = (sessionId: string): Promise<void> =>
  endCapture(sessionId, discard);

/**
 * Leaves the files of a person who has turned and then left. Their scan goes on when they are back.
 */
export const leavePendingAssets = (sessionId: string): Promise<void> =>
  endCapture(sessionId, leave);

/** Forgets a capture without a result. Its session is deleted, or may stay. */
export function forgetSession(sessionId: string): Promise<void> {
  return inTurn(async () => {
    const { places, end } = captureOf(sessionId);
    if (places && end === discard) await deleteFile(directoryOf(sessionId, places));
  });
}

/** Whether nobody works on the capture in this run. */
function isLeft(sessionId: string): boolean {
  const capture = captures.get(sessionId);
  return !capture || capture.end === leave;
}

async function deleteLeftSession(
  sessionId: string,
  places: Places,
  ensureSamePerson: () => void,
): Promise<void> {
  try {
    ensureSamePerson();
    await deleteVbcSession(sessionId);
    await deleteFile(directoryOf(sessionId, places));
  } catch (error) {
    log.error(`The session ${sessionId} is still to be deleted: ${describeError(error)}`);
  }
}

/**
 * Reads a scan whose person has turned. Even if the note can't be read, the photos tell what they
 * belong to, and the result can be worked out from them.
 */
async function readScan(
  sessionId: string,
  places: Places,
): Promise<NewBodyScan | TurnedScan | undefined> {
  const directory = directoryOf(sessionId, places);
  const names = (await listFiles(directory)).map(({ name }) => name);
  const isNoted = names.includes(SCAN_FILE);
  // On a full phone, there is no note.
  if (!isNoted && captures.get(sessionId)?.end !== leave) return undefined;

  const text = isNoted ? decode(await readFile(`${directory}/${SCAN_FILE}`)) : '';
  const scan = parseJson(text, NewBodyScan);
  if (scan) return scan;

  const fields: Record<string, unknown> = parseJson(text, v.looseObject({})) ?? {};
  // A scan with a result has the same field for its time as the history.
  const note = v.parse(TurnedNote, { takenAt: fields.startTime, ...fields });
  const frames = ExtractedFrame.entries.orientation.options.flatMap((orientation) => {
    const name = toFileName(`${sessionId}-${orientation}.jpg`);
    const noted = note.frames.find((frame) => frame.orientation === orientation);
    // The path is built anew, as the phone may have moved the documents.
    return names.includes(name) ? [{ ...noted, orientation, uri: `${directory}/${name}` }] : [];
  });
  return { ...note, vbcSessionId: sessionId, frames };
}

async function listLeftSessions({ pending }: Places): Promise<string[]> {
  return (await listFiles(pending)).map(({ name }) => fromFileName(name)).filter(isLeft);
}

/**
 * Gives the current person's scans that have no result because of a kill or their absence. The
 * caller takes them over, and has to get their results or leave them again.
 */
export async function takeTurnedScans(): Promise<TurnedScan[]> {
  const places = await openPlaces();
  return inTurn(async () => {
    const taken: TurnedScan[] = [];
    for (const sessionId of await listLeftSessions(places)) {
      const scan = await readScan(sessionId, places);
      if (!scan || !('frames' in scan)) continue;
      captures.set(sessionId, { places });
      taken.push(scan);
    }
    return taken;
  });
}

/**
 * Lists the sessions of the current person's scans that still wait for a result. Refused scans are
 * tried again too, but aren't in the list, as nobody should count on them.
 */
export async function listAwaitedResults(): Promise<string[]> {
  const places = await openPlaces();
  return inTurn(async () => {
    const sessionIds = (await listFiles(places.pending)).map(({ name }) => fromFileName(name));
    const scans = await Promise.all(
      sessionIds.map(async (sessionId) =>
        (await isRefused(sessionId)) ? undefined : readScan(sessionId, places),
      ),
    );
    return filterMap(scans, (scan) => scan?.vbcSessionId);
  });
}

/** Stores a scan. Gives what has to be done with its files. */
async function storeLeftScan(scan: NewBodyScan, drop: Ending): Promise<Ending> {
  try {
    await storeVisualBodyComposition(scan);
    return keep;
  } catch (error) {
    if (!isRefusedForGood(error)) throw error;
    const refusal = await noteRefusal(scan.vbcSessionId);
    log.error(`The scan ${scan.vbcSessionId} is refused, ${refusal}: ${describeError(error)}`);
    return refusal === 'final' ? drop : leave;
  }
}

/**
 * Cleans up after captures that a kill or a change of person has ended. A scan that was being
 * stored is stored again, which changes nothing if it was there. The result tells whether there was
 * one. Files stay if their scan is stored or its result is still to come, and all others are
 * deleted. This doesn't wait until their sessions are deleted too.
 */
export async function judgeLeftCaptures(
  places: Places,
  stored: ReadonlySet<string>,
): Promise<boolean> {
  const ensureSamePerson = createPersonCheck();
  const uploads = createUploads('VBC');
  const drop: Ending = async (sessionId) => {
    await discard(sessionId, places);
    void deleteLeftSession(sessionId, places, ensureSamePerson);
  };
  const unstored: NewBodyScan[] = [];
  await inTurn(async () => {
    for (const sessionId of await listLeftSessions(places)) {
      if (stored.has(sessionId)) {
        await keep(sessionId, places);
        continue;
      }
      const scan = await readScan(sessionId, places);
      if (!scan) await drop(sessionId, places);
      else if (!('frames' in scan)) unstored.push(scan);
    }
  });
  // The scans are stored at the same time, as a new capture would otherwise have to wait for the
  // network. One failure doesn't affect the others.
  const outcomes = await Promise.allSettled(
    unstored.map(async (scan) => {
      ensureSamePerson();
      const end = await uploads.send(() => storeLeftScan(scan, drop));
      await inTurn(() => end(scan.vbcSessionId, places));
    }),
  );
  for (const outcome of outcomes) if (outcome.status === 'rejected') throw outcome.reason;
  return unstored.length > 0;
}
