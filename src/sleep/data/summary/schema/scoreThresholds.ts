/** What a night is called, and from which score on. The best comes first. */
export const SCORE_THRESHOLDS = [
  { threshold: 'Great', from: 85 },
  { threshold: 'Good', from: 70 },
  { threshold: 'Fair', from: 50 },
  { threshold: 'Poor', from: 0 },
] as const;

export type ScoreThreshold = (typeof SCORE_THRESHOLDS)[number]['threshold'];

export const thresholdOf = (score: number): ScoreThreshold =>
  SCORE_THRESHOLDS.find(({ from }) => score >= from)?.threshold ?? 'Poor';
