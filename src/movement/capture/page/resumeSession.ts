import { getFileSize } from '#native/files';
import { range, retry } from '#platform/utilities';

import { fetchCloudStorageCredentials, openStorage } from '../../services/cloud-storage';
import { braskSessionManager } from '../../services/sessions';
import { untilOnline } from '../../services/untilOnline';
import { createAssessmentUploads, type FilmedAssessment } from '../../services/upload';
import { createEnding, PATIENCE } from './createEnding';
import type { SessionListener } from './createSession';

/** Sends what was filmed in an earlier run. It may have to wait for a network. */
export function resumeSession(
  { session, exercises, films }: FilmedAssessment,
  { onRejected, ...uploadListener }: SessionListener,
) {
  const { sessionId } = session;
  const ending = createEnding(onRejected);

  async function fetchSettings() {
    await untilOnline();
    return fetchCloudStorageCredentials();
  }

  /** Prepares the upload. Tells whether somebody still wants it. */
  async function start(): Promise<boolean> {
    braskSessionManager.takeUpSession(session);
    const settings = await retry(fetchSettings, {
      ...PATIENCE,
      shouldRetry: () => !ending.isOver(),
    });
    // A film that was uploaded has been deleted, so it has no size.
    const sizes = await Promise.all(films.map(({ directory }) => getFileSize(directory)));
    if (ending.isOver()) return false;

    const waiting = new Map(
      films.filter((_, place) => sizes[place] !== null).map((film) => [film.index, film]),
    );
    const storage = openStorage(settings, sessionId);
    const uploads = createAssessmentUploads({ sessionId, storage, ...uploadListener });
    ending.begin({ sessionId, uploads });
    for (const index of range(0, exercises)) {
      const film = waiting.get(index);
      if (!film) {
        uploadListener.onExerciseUploaded(index);
        continue;
      }
      const { directory, paths } = film;
      const take = { index, directory, paths, started: Promise.resolve(film.started) };
      uploads.beginTake(take);
      uploads.endTake(take, film);
    }
    return true;
  }

  return { ...ending, started: start() };
}
