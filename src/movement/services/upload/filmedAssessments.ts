import { decode, encode } from 'js-base64';
import * as v from 'valibot';

import {
  deleteFile,
  getFileSize,
  listFiles,
  moveFile,
  openDirectory,
  readFile,
  toFileName,
  writeFile,
} from '#native/files';
import { Authentication } from '#platform/authentication';
import { Refusals, weighRefusal } from '#platform/outbox';
import { describeError, parseJson, type FieldsOf } from '#platform/utilities';

import { log } from '../../base/log';
import { RunningSession, StartedExercise } from '../sessions';
import type { WholeFilm } from './FilmUpload';
import { openFilms } from './newTakeDirectory';

const Film: v.GenericSchema<unknown, WholeFilm> = v.object({
  index: v.number(),
  directory: v.string(),
  paths: v.array(v.string()),
  outputPath: v.string(),
  seconds: v.number(),
  // The service can do without it.
  metadata: v.fallback(v.looseObject({}), {}),
  started: StartedExercise,
} satisfies FieldsOf<WholeFilm>);

const FilmedAssessment = v.object({
  session: RunningSession,
  exercises: v.number(),
  /** Those that weren't up yet when the last exercise was filmed. */
  films: v.array(Film),
  /** When the service was told that it has all of them, in epoch milliseconds. */
  sentAt: v.optional(v.number()),
  /** When it refused to hear that. */
  refusedAt: v.optional(Refusals),
});

/** All of it is filmed, and its result is still to come. */
export type FilmedAssessment = v.InferOutput<typeof FilmedAssessment>;

// Each lies beside the films, and so goes with them.

const toNoteName = (sessionId: string) => `${toFileName(sessionId)}.json`;
const placeOf = async (sessionId: string) => `${await openFilms()}/${toNoteName(sessionId)}`;

/** iOS moves the films with every update, so what is written doesn't tell where they all lie. */
const movePaths = (film: WholeFilm, move: (path: string) => string): WholeFilm => ({
  ...film,
  directory: move(film.directory),
  outputPath: move(film.outputPath),
  paths: film.paths.map(move),
});

/** From then on the next run goes on with it. */
export async function noteFilmedAssessment(assessment: FilmedAssessment): Promise<void> {
  const root = await openFilms();
  const films = assessment.films.map((film) =>
    movePaths(film, (path) => path.slice(path.indexOf(root) + root.length)),
  );
  const path = await placeOf(assessment.session.sessionId);
  await writeFile(path, encode(JSON.stringify({ ...assessment, films })));
}

/** Never rejects. */
async function changeNote(
  sessionId: string,
  change: (noted: FilmedAssessment) => Partial<FilmedAssessment>,
): Promise<void> {
  try {
    const path = await placeOf(sessionId);
    const noted = parseJson(decode(await readFile(path)), FilmedAssessment);
    if (noted) await writeFile(path, encode(JSON.stringify({ ...noted, ...change(noted) })));
  } catch (error) {
    log.warn(`What became of ${sessionId} isn't noted: ${describeError(error)}`);
  }
}

/** Answers since when the service has all of it: for longer, or from now on. Never rejects. */
export async function noteSent(sessionId: string): Promise<number> {
  let since = Date.now();
  await changeNote(sessionId, ({ sentAt = since }) => {
    since = sentAt;
    return { sentAt };
  });
  return since;
}

/** Answers whether the service's no to its end is final. Never rejects. */
export async function noteRefusal(sessionId: string): Promise<boolean> {
  let isFinal = false;
  await changeNote(sessionId, (noted) => {
    const weighed = weighRefusal(noted.refusedAt);
    isFinal = weighed.isFinal;
    return { refusedAt: weighed.refusedSince };
  });
  return isFinal;
}

/** Its result is there, or nobody wants it any more. Never rejects. */
export async function forgetFilmedAssessment(sessionId: string): Promise<void> {
  try {
    await deleteFile(await placeOf(sessionId));
  } catch (error) {
    log.warn(`The session ${sessionId} will be asked for again: ${describeError(error)}`);
  }
}

/**
 * With the paths of the notes that can't be read. Rejects when the phone can't tell: nobody may take either
 * for "none".
 */
export async function readFilmedAssessments(root: string) {
  const assessments: FilmedAssessment[] = [];
  const unreadable: string[] = [];
  for (const { name } of await listFiles(root)) {
    if (!name.endsWith('.json')) continue;
    const path = `${root}/${name}`;
    const assessment = parseJson(decode(await readFile(path)), FilmedAssessment);
    if (!assessment) {
      unreadable.push(path);
      continue;
    }
    const films = assessment.films.map((film) => movePaths(film, (place) => root + place));
    assessments.push({ ...assessment, films });
  }
  return { assessments, unreadable };
}

/** An earlier version kept those of all persons in one place. Everybody takes their own from there. */
export async function takeFormerAssessments(): Promise<void> {
  const former = await openDirectory('movementTakes');
  const personId = await Authentication.getCurrentPersonId();
  const { assessments } = await readFilmedAssessments(former);
  const own = assessments.filter(({ session }) => session.personId === personId);
  for (const { session, films } of own) {
    for (const { directory } of films) {
      const [exercise, take] = directory.split('/').slice(-2);
      // It's up, or was taken by a run that was killed.
      if ((await getFileSize(directory)) === null) continue;
      await moveFile(directory, `${await openFilms(`/${exercise}`)}/${take}`);
    }
    // Last, so that nothing is left behind without it.
    const name = toNoteName(session.sessionId);
    await moveFile(`${former}/${name}`, `${await openFilms()}/${name}`);
  }
  if (own.length === assessments.length) await deleteFile(former);
}
