import type { ArvexArtifact } from '#camera-workouts/content';

export interface FetchResult {
  artifact: ArvexArtifact;
  status: 'init' | 'downloading' | 'completed' | 'error';
  /** In milliseconds. */
  time: number;
  fileSize: number;
  /** A reading of `perfNow`. */
  finishTime: number;
}

export const createFetchResult = (
  artifact: ArvexArtifact,
  status: FetchResult['status'],
): FetchResult => ({ artifact, status, time: 0, fileSize: 0, finishTime: 0 });

const isUnfinished = ({ status }: FetchResult) => status === 'downloading' || status === 'error';

/** What still comes and what has failed is at the top, then the latest that has come. */
export const sortResults = (results: Iterable<FetchResult>): FetchResult[] =>
  [...results].sort(
    (one, other) =>
      Number(isUnfinished(other)) - Number(isUnfinished(one)) || other.finishTime - one.finishTime,
  );
