import type { ArvexArtifact } from '#camera-workouts/content';

export interface FetchResult {
  artifact: ArvexArtifact;
  status: 'init' | 'downloading' | 'completed' | 'error';
  /** The time in milliseconds. */
  time: number;
  fileSize: number;
  /** When the download finished, as a reading of `perfNow`. */
  finishTime: number;
}

export const createFetchResult = (
  artifact: ArvexArtifact,
  status: FetchResult['status'],
): FetchResult => ({ artifact, status, time: 0, fileSize: 0, finishTime: 0 });

const isUnfinished = ({ status }: FetchResult) => status === 'downloading' || status === 'error';

/** Sorts downloads that are running or have failed to the top, followed by the latest. */
export const sortResults = (results: Iterable<FetchResult>): FetchResult[] =>
  [...results].sort(
    (one, other) =>
      Number(isUnfinished(other)) - Number(isUnfinished(one)) || other.finishTime - one.finishTime,
  );
