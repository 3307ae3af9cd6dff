import type { SessionCardProps } from '../../SessionCardProps';

/** The heart rate through the workout. Not drawn yet. */
export default function PostWorkoutSummaryHeartRateTrendCard(_props: SessionCardProps) {
  return null;
}
