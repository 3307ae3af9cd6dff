import type { SessionCardProps } from '../../SessionCardProps';

/** The repetitions of the last check-ins. Not drawn yet. */
export default function PostWorkoutSummaryCheckInWorkoutTrendCard(_props: SessionCardProps) {
  return null;
}
