// A clip of silent repetitions may only be cut at the end of a repetition. All times are in
// seconds.

import type { CatalogVideo, SequencedVideo } from '#camera-workouts/slice';

import { SEQUENCING_CONFIG } from '../cues/sequencingConfig';

const endsOf = ({ emptyRepsTimestamps = [] }: CatalogVideo) => emptyRepsTimestamps;

/** Whether to cut the clip now. If a cut was missed, it waits for the next end of a repetition. */
export function shouldEmptyRepsVideoEndNow(
  { catalogVideo, durationToPlay: target }: SequencedVideo,
  position: number,
): boolean {
  const distance = SEQUENCING_CONFIG.empty_reps.cut_away_distance_from_marker_mili;
  if (Math.abs(target - position) <= distance) return true;
  if (position < target) return false;
  const ends = endsOf(catalogVideo);
  const cut = ends[ends.indexOf(target) + 1] ?? ends.at(-1) ?? target;
  return position >= cut;
}

/**
 * The playlist's entry with an earlier cut, for a clip that is waiting to play. Undefined if
 * nothing changes.
 */
export function endEmptyRepsSooner(
  entry: SequencedVideo,
  position: number,
  isForOutro: boolean,
): SequencedVideo | undefined {
  if (position >= entry.durationToPlay) return undefined;
  const end = endsOf(entry.catalogVideo).find((time) => time > position) ?? Infinity;

  const { cut_to_outro_faster, fast_cut_away_delay, fast_cut_away_minimum } =
    SEQUENCING_CONFIG.empty_reps;
  const fastCut = Math.max(position + fast_cut_away_delay, fast_cut_away_minimum);
  const isFast = isForOutro && cut_to_outro_faster && fastCut < end;
  const durationToPlay = isFast ? fastCut : end;
  if (durationToPlay === entry.durationToPlay) return undefined;

  const specificName = isFast ? `(${fastCut.toFixed(3)}s)* (fast cut)` : `(${end}s)*`;
  return { ...entry, durationToPlay, specificName };
}
