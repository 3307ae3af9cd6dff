import { decode, encode } from 'js-base64';
import * as v from 'valibot';

import { deleteFile, listFiles, readFile, toFileName, writeFile } from '#native/files';
import { describeError, parseJson } from '#platform/utilities';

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
});

const FilmedAssessment = v.object({
  session: RunningSession,
  exercises: v.number(),
  /** Those that weren't up yet when the last exercise was filmed. */
  films: v.array(Film),
  /** Since when the service has all of them, in epoch milliseconds. */
  sentAt: v.optional(v.number()),
});

/** All of it is filmed, and its result is still to come. */
export type FilmedAssessment = v.InferOutput<typeof FilmedAssessment>;

// Each lies beside the films, and so goes with them.

const placeOf = async (sessionId: string) => `${await openFilms()}/${toFileName(sessionId)}.json`;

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

/** The service works on it from now on, or has done so for longer. Answers since when. Never rejects. */
export async function noteAllSent(sessionId: string): Promise<number> {
  const now = Date.now();
  try {
    const path = await placeOf(sessionId);
    const noted = parseJson(decode(await readFile(path)), FilmedAssessment);
    if (noted?.sentAt !== undefined) return noted.sentAt;
    if (noted) await writeFile(path, encode(JSON.stringify({ ...noted, sentAt: now })));
  } catch (error) {
    log.warn(`The next run waits anew for ${sessionId}: ${describeError(error)}`);
  }
  return now;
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
export async function readFilmedAssessments() {
  const root = await openFilms();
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
