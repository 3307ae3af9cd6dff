import { Easing } from 'react-native';

import { type RingType, USUAL_POINTS_GOAL } from './ringConfigs';

export interface ScoreAnimationConfig {
  /** The duration in milliseconds. */
  duration: number;
  easing: (progress: number) => number;
}

const FULL_SCORE = 100;

/** The animation of an activity ring. It takes longer if the strip has further to go. */
export function getActivityRingAnimation(goal: number, score: number): ScoreAnimationConfig {
  if (score <= goal / 2) return { duration: 800, easing: Easing.out(Easing.quad) };

  const easing = Easing.out(Easing.sin);
  if (score <= goal) return { duration: 1100, easing };
  return { duration: score <= 2 * goal ? 1500 : 2000, easing };
}

export function getAnimationConfigs(type: RingType, score: number): ScoreAnimationConfig {
  return getActivityRingAnimation(type === 'activity' ? USUAL_POINTS_GOAL : FULL_SCORE, score);
}
