import type { SessionCardProps } from '../../SessionCardProps';

/** Leads to the form, and to the question before a deletion. Not drawn yet. */
export default function PostWorkoutSummaryEditDeleteButtonCard(_props: SessionCardProps) {
  return null;
}
