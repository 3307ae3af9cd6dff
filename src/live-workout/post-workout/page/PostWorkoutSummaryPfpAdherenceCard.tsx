import type { SessionCardProps } from '../SessionCardProps';

/** Which of the week's plan workouts it was. Not drawn yet. */
export default function PostWorkoutSummaryPfpAdherenceCard(_props: SessionCardProps) {
  return null;
}
