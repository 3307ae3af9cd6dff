import type { SessionCardProps } from '../../SessionCardProps';

/** The points that it earned, by intensity. Not drawn yet. */
export default function PostWorkoutSummaryActivityPointsCard(_props: SessionCardProps) {
  return null;
}
