import type { ReactNode } from 'react';

interface SessionResultsScoreRatingProps {
  /** The catalog's content that was followed, or null when it has none. */
  contentId: string | null;
}

/** Thumbs up or down for a session. It draws nothing until this domain is built. */
export function SessionResultsScoreRating(_props: SessionResultsScoreRatingProps): ReactNode {
  return null;
}
