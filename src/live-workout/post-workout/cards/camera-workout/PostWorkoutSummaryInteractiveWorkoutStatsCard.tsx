import type { SessionCardProps } from '../../SessionCardProps';

/** What the camera has seen of it. Not drawn yet. */
export default function PostWorkoutSummaryInteractiveWorkoutStatsCard(_props: SessionCardProps) {
  return null;
}
