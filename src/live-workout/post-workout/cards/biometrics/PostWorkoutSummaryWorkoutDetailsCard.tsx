import type { SessionCardProps } from '../../SessionCardProps';

/** What it was, and when. Not drawn yet. */
export default function PostWorkoutSummaryWorkoutDetailsCard(_props: SessionCardProps) {
  return null;
}
