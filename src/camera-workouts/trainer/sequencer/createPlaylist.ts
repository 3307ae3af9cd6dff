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

/**
 * A clip that was in the playlist. Times are readings of `perfNow`, or -1 if they aren't known yet.
 */
export interface PastSequencedVideo {
  catalogVideo: CatalogVideo;
  insertedAtMs: number;
  /** The reason why the clip was added. */
  triggerInfo: string;
  startedPlayingAtMs: number;
  stoppedPlayingAtMs: number;
}

interface InsertOptions {
  /** The reason why the clip is added. */
  triggerInfo: string;
  /** Whether the clip replaces all queued ones. */
  isImmediate?: boolean;
  /** When the clip is cut, in seconds. */
  silentRepEndTime?: number;
  payload?: SequencedVideo['payload'];
}

export type Playlist = ReturnType<typeof createPlaylist>;

/**
 * The playlist: the current clip, followed by the queued ones. It's in the store, but only changed
 * here.
 */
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

    /** Adds a clip. The position is that of the current clip, in seconds. */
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
