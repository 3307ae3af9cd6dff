import { decode, encode } from 'js-base64';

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
import { createLogger, createSerialQueue, describeError, parseJson } from '#platform/utilities';

import { deleteVbcSession } from '../cloud';
import { NewBodyScan, storeVisualBodyComposition } from './newRecords';
import { isPart, openPlaces, type Places } from './places';

const log = createLogger('VbcAssetService');

type Ending = (sessionId: string, places: Places) => Promise<void>;

interface Capture {
  /** Those of the person who is filmed, whoever is current when it ends. */
  places?: Places;
  end?: Ending;
}

/** This run's, by their sessions. */
const captures = new Map<string, Capture>();

/** A photo that comes late must not slip between two steps of an ending. */
const inTurn = createSerialQueue();

function captureOf(sessionId: string): Capture {
  const capture = captures.get(sessionId) ?? {};
  captures.set(sessionId, capture);
  return capture;
}

/**
 * A capture names its photos after its session. The service names the other files, and they come when
 * there are photos.
 */
function sessionOf(assetId: string): string {
  const begun = [...captures.keys()];
  const sessionId =
    /^(.+)-(?:front|left|back|right)Image\.jpg$/.exec(assetId)?.[1] ??
    begun.find((id) => assetId.startsWith(`${id}-`)) ??
    begun.at(-1);
  if (sessionId === undefined) throw new Error(`The file ${assetId} belongs to no capture.`);
  return sessionId;
}

/** Files that were kept in this run, and that no page of the history has named yet. */
export const unnamedFiles = new Set<string>();

const directoryOf = (sessionId: string, { pending }: Places) =>
  `${pending}/${toFileName(sessionId)}`;

/** Among a capture's files, from before its scan is stored until they are kept: the scan itself. */
const SCAN_FILE = 'scan.json';

/** The empty directory stays, and reminds the next start of a session that is still to be deleted. */
const discard: Ending = async (sessionId, places) => {
  const directory = directoryOf(sessionId, places);
  const files = await listFiles(directory);
  await Promise.all(files.map(({ name }) => deleteFile(`${directory}/${name}`)));
};

const keep: Ending = async (sessionId, places) => {
  const directory = directoryOf(sessionId, places);
  const files = (await listFiles(directory)).filter(
    (file) => !isPart(file) && file.name !== SCAN_FILE,
  );
  files.forEach(({ name }) => unnamedFiles.add(name));
  await Promise.all(
    files.map(({ name }) => moveFile(`${directory}/${name}`, `${places.kept}/${name}`)),
  );
  await deleteFile(directory);
};

const leave: Ending = (sessionId, places) =>
  deleteFile(`${directoryOf(sessionId, places)}/${SCAN_FILE}`);

async function openPendingPath(assetId: string, sessionId: string): Promise<string> {
  const capture = captureOf(sessionId);
  capture.places ??= await openPlaces();
  const directory = `${capture.places.name}/pending/${toFileName(sessionId)}`;
  return `${await openDirectory(directory)}/${toFileName(assetId)}`;
}

export async function getPendingPath(assetId: string): Promise<string> {
  return openPendingPath(assetId, sessionOf(assetId));
}

/** After a kill it is stored from here. */
export async function noteScan(scan: NewBodyScan): Promise<void> {
  const path = await openPendingPath(SCAN_FILE, scan.vbcSessionId);
  await writeFile(path, encode(JSON.stringify(scan)));
}

async function finish(sessionId: string): Promise<void> {
  const { places, end } = captureOf(sessionId);
  if (places) await end?.(sessionId, places);
}

export async function moveAssetToCache(fileUri: string, assetId: string): Promise<void> {
  const sessionId = sessionOf(assetId);
  await inTurn(async () => {
    await moveFile(fileUri, await openPendingPath(assetId, sessionId));
    // The capture may have ended before.
    await finish(sessionId);
  });
}

function endCapture(sessionId: string, end: Ending): Promise<void> {
  captureOf(sessionId).end = end;
  return inTurn(() => finish(sessionId));
}

export const keepPendingAssets = (sessionId: string): Promise<void> => endCapture(sessionId, keep);
export const deletePendingAssets = (sessionId: string): Promise<void> =>
  endCapture(sessionId, discard);

/** Nobody can tell whether the scan is stored, until a page of the history does. */
export const leavePendingAssets = (sessionId: string): Promise<void> =>
  endCapture(sessionId, leave);

/** For a capture without a result, whose session is deleted or may stay. */
export function forgetSession(sessionId: string): Promise<void> {
  return inTurn(async () => {
    const { places, end } = captureOf(sessionId);
    if (places && end === discard) await deleteFile(directoryOf(sessionId, places));
  });
}

/** Neither under way nor ended in this run. */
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

async function readScan(directory: string): Promise<NewBodyScan | undefined> {
  const hasScan = (await listFiles(directory)).some(({ name }) => name === SCAN_FILE);
  return hasScan
    ? parseJson(decode(await readFile(`${directory}/${SCAN_FILE}`)), NewBodyScan)
    : undefined;
}

/**
 * Judges what a kill or a change of person has left of captures. A scan that was being stored is stored
 * again, which changes nothing if it was; the answer tells whether there was one. The files of a stored
 * scan are kept, and all others deleted. It doesn't wait until their sessions are deleted too.
 */
export async function judgeLeftCaptures(
  places: Places,
  stored: ReadonlySet<string>,
): Promise<boolean> {
  const ensureSamePerson = createPersonCheck();
  const unstored: NewBodyScan[] = [];
  await inTurn(async () => {
    const sessions = (await listFiles(places.pending)).map(({ name }) => fromFileName(name));
    for (const sessionId of sessions.filter(isLeft)) {
      if (stored.has(sessionId)) {
        await keep(sessionId, places);
        continue;
      }
      const directory = directoryOf(sessionId, places);
      const scan = await readScan(directory);
      if (scan) {
        unstored.push(scan);
        continue;
      }
      await discard(sessionId, places);
      void deleteLeftSession(sessionId, places, ensureSamePerson);
    }
  });
  // Not in turn, as a capture that has begun would wait for the network. One that the service refuses
  // holds no other up.
  const outcomes = await Promise.allSettled(
    unstored.map(async (scan) => {
      ensureSamePerson();
      await storeVisualBodyComposition(scan);
      await inTurn(() => keep(scan.vbcSessionId, places));
    }),
  );
  for (const outcome of outcomes) if (outcome.status === 'rejected') throw outcome.reason;
  return unstored.length > 0;
}
