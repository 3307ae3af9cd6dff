import { getVideosAndRoundsIntroStartAt } from '#camera-workouts/rules';
import type { RCheckInState } from '#camera-workouts/slice';
import { aiwLocalization, type AiwStringKey } from '#camera-workouts/strings';
import type { ExperienceStage } from '#camera-workouts/vocabulary';

/** A part of the video. Its times are in milliseconds. */
export interface RoundSegment {
  startAt: number;
  endAt: number;
  /** The part's share of the video. */
  weight: number;
}

export function getSegments(checkIn: RCheckInState, totalLength: number): RoundSegment[] {
  const bounds = [...getVideosAndRoundsIntroStartAt(checkIn), totalLength];
  return bounds.map((endAt, index) => {
    const startAt = bounds[index - 1] ?? 0;
    return { startAt, endAt, weight: (endAt - startAt) / totalLength };
  });
}

/** How much of a segment has been played, from 0 to 1. */
export function getPlayedShare({ startAt, endAt }: RoundSegment, position: number): number {
  return Math.min(Math.max((position - startAt) / (endAt - startAt), 0), 1);
}

const LABELS: Readonly<Partial<Record<ExperienceStage, AiwStringKey>>> = {
  TRAINER_INTRO: 'STAGE_TRAINER_INTRO',
  WARMUP: 'STAGE_WARMUP',
  COOLDOWN: 'STAGE_COOLDOWN',
  TRAINER_OUTRO: 'STAGE_TRAINER_OUTRO',
};

/** The name of a part. Undefined for stages that aren't part of the video. */
export function labelText(stage: ExperienceStage, roundIndex: number): string | undefined {
  if (stage === 'WORKOUT') return aiwLocalization('STAGE_ROUND', { round: roundIndex + 1 });
  const label = LABELS[stage];
  return label && aiwLocalization(label);
}
