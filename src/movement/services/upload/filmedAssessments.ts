import { decode, encode } from 'js-base64';
import * as v from 'valibot';

import { deleteFile, listFiles, readFile, toFileName, writeFile } from '#native/files';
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
  // The service can do without the metadata.
  metadata: v.fallback(v.looseObject({}), {}),
  started: StartedExercise,
} satisfies FieldsOf<WholeFilm>);

const FilmedAssessment = v.object({
  session: RunningSession,
  exercises: v.number(),
  /** Films that weren't uploaded yet when the last exercise was filmed. */
  films: v.array(Film),
  /** When the service was told that it has all films, in epoch milliseconds. */
  sentAt: v.optional(v.number()),
  /** When the service has refused to end the session. */
  refusedAt: v.optional(Refusals),
});

/** An assessment whose exercises are all filmed, and whose result is still to come. */
export type FilmedAssessment = v.InferOutput<typeof FilmedAssessment>;

// Each assessment has a note beside its films, which is deleted with them.

const placeOf = async (sessionId: string) => `${await openFilms()}/${toFileName(sessionId)}.json`;

/**
 * Changes the paths in a film. iOS moves the files with every update, so written paths don't stay
 * valid.
 */
const movePaths = (film: WholeFilm, move: (path: string) => string): WholeFilm => ({
  ...film,
  directory: move(film.directory),
  outputPath: move(film.outputPath),
  paths: film.paths.map(move),
});

/** Writes the note with which the next run goes on. */
export async function noteFilmedAssessment(assessment: FilmedAssessment): Promise<void> {
  const root = await openFilms();
  const films = assessment.films.map((film) =>
    movePaths(film, (path) => path.slice(path.indexOf(root) + root.length)),
  );
  const path = await placeOf(assessment.session.sessionId);
  await writeFile(path, encode(JSON.stringify({ ...assessment, films })));
}

/** Changes a note. Never rejects. */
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

/** Notes that the service has all films. Gives since when it has had them. Never rejects. */
export async function noteSent(sessionId: string): Promise<number> {
  let since = Date.now();
  await changeNote(sessionId, ({ sentAt = since }) => {
    since = sentAt;
    return { sentAt };
  });
  return since;
}

/** Notes a refusal. Tells whether it's final. Never rejects. */
export async function noteRefusal(sessionId: string): Promise<boolean> {
  let isFinal = false;
  await changeNote(sessionId, (noted) => {
    const weighed = weighRefusal(noted.refusedAt);
    isFinal = weighed.isFinal;
    return { refusedAt: weighed.refusedSince };
  });
  return isFinal;
}

/** Deletes the note, as the result is there, or nobody wants it any more. Never rejects. */
export async function forgetFilmedAssessment(sessionId: string): Promise<void> {
  try {
    await deleteFile(await placeOf(sessionId));
  } catch (error) {
    log.warn(`The session ${sessionId} will be asked for again: ${describeError(error)}`);
  }
}

/**
 * Reads all notes, and lists the paths of unreadable ones. Rejects if that fails, so that nobody
 * takes a failure for "none".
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
