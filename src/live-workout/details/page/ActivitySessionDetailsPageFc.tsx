import type { PageParams } from '#core/navigation';
import { PostWorkoutSummaryPage } from '#live-workout/post-workout';

export interface ErrorBannerContent {
  header: string;
  body: string;
}

/** What the page gets from its caller, and what the live workout adds for the one just ended. */
export type ActivitySessionDetailsPageFcProps = PageParams['ActivitySessionDetailsPage'] & {
  /** The last update is still under way. */
  showLoadingState?: boolean;
  errorBannerContent?: ErrorBannerContent;
  /** The page has been pulled down. */
  onRefresh?: () => void;
  /** Leaves the page after a deletion. It goes back, unless given. */
  onBackButtonPressOverride?: () => void;
};

/** A workout's page, or its summary. Only the summary is drawn yet. */
export function ActivitySessionDetailsPageFc(props: ActivitySessionDetailsPageFcProps) {
  return props.debugPostWorkoutSummary && <PostWorkoutSummaryPage sessionId={props.sessionId} />;
}
