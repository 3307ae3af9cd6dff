import type { MetricClients } from '#camera-workouts/base';
import {
  aiwActionCreators,
  getAiwState,
  type CatalogVideo,
  type SequencedVideo,
} from '#camera-workouts/slice';
import { perfNow, type TaggedLogger } from '#camera-workouts/vocabulary';
import { dispatch } from '#core/store';

import { endEmptyRepsSooner } from './emptyReps';

/** Times are readings of `perfNow`, and -1 until they are known. */
export interface PastSequencedVideo {
  catalogVideo: CatalogVideo;
  insertedAtMs: number;
  /** Why it was inserted. */
  triggerInfo: string;
  startedPlayingAtMs: number;
  stoppedPlayingAtMs: number;
}

interface InsertOptions {
  /** Why it's inserted. */
  triggerInfo: string;
  /** In the place of all that is queued. */
  isImmediate?: boolean;
  /** In seconds, where it's cut. */
  silentRepEndTime?: number;
  payload?: SequencedVideo['payload'];
}

export type Playlist = ReturnType<typeof createPlaylist>;

/** The one that plays, then what is queued. It stands in the store, and only this changes it. */
export function createPlaylist(log: TaggedLogger, metrics: MetricClients) {
  const past: PastSequencedVideo[] = [];
  const records = new WeakMap<SequencedVideo, PastSequencedVideo>();

  const getEntries = () => getAiwState().experienceState.interactiveState.videosInPlaylist;
  const setEntries = (entries: readonly SequencedVideo[]) =>
    dispatch(aiwActionCreators.setVideosInPlaylist(entries));

  function noteTime(
    entry: SequencedVideo | undefined,
    field: 'startedPlayingAtMs' | 'stoppedPlayingAtMs',
    time: number,
  ) {
    const record = entry && records.get(entry);
    if (record?.[field] === -1) record[field] = time;
  }

  function endSooner(entry: SequencedVideo, position: number, isForOutro: boolean) {
    if (entry.catalogVideo.videoType !== 'empty_reps') return entry;
    const sooner = endEmptyRepsSooner(entry, position, isForOutro);
    if (!sooner) return entry;
    const { durationToPlay, specificName } = sooner;
    log.debug(`${entry.durationToPlay} s of empty reps become ${durationToPlay}: ${specificName}`);
    const record = records.get(entry);
    if (record) records.set(sooner, record);
    return sooner;
  }

  return {
    pastSequencedVideos: past as readonly PastSequencedVideo[],
    getEntries,

    /** The position is that of the clip that plays, in seconds. */
    insert(catalogVideo: CatalogVideo, options: InsertOptions, position: number) {
      const { triggerInfo, isImmediate, silentRepEndTime = Infinity, payload = {} } = options;
      const insertedAtMs = perfNow();
      const entries = getEntries();
      const [current] = entries;
      const isForOutro = catalogVideo.videoType === 'exercise_outro';
      const before = isImmediate && current ? [endSooner(current, position, isForOutro)] : entries;

      const entry = {
        catalogVideo,
        durationToPlay: silentRepEndTime,
        cuedAt: insertedAtMs,
        payload,
      };
      const record = {
        catalogVideo,
        insertedAtMs,
        triggerInfo,
        startedPlayingAtMs: -1,
        stoppedPlayingAtMs: -1,
      };
      past.push(record);
      records.set(entry, record);
      setEntries([...before, entry]);

      const dropped = entries.length - before.length;
      log.debug(
        `Inserted ${catalogVideo.descriptiveName} ${catalogVideo.videoMediaId} as number ${before.length + 1}, for ${dropped}: ${triggerInfo}`,
      );
      metrics.videoSeq.insertToPlaylistLatency(perfNow() - insertedAtMs);
    },

    noteStarted: () => noteTime(getEntries()[0], 'startedPlayingAtMs', perfNow()),

    endCurrent() {
      const [ended, ...entries] = getEntries();
      if (!ended) return;
      const now = perfNow();
      noteTime(ended, 'stoppedPlayingAtMs', now);
      noteTime(entries[0], 'startedPlayingAtMs', now);
      dispatch(aiwActionCreators.addPlayedVideo(ended));
      setEntries(entries);
    },

    removeLast: () => setEntries(getEntries().slice(0, -1)),

    clear() {
      const [current] = getEntries();
      if (!current) return;
      noteTime(current, 'stoppedPlayingAtMs', perfNow());
      setEntries([]);
    },
  };
}
