/*
 * Provides the notices that the workout's page and its summary show about saving and failures.
 * They hold no state: the page's body decides which one appears, and passes in the texts or the
 * handler for another try.
 */
import { StyleSheet } from 'react-native';

import { liveWorkoutLocalization } from '#live-workout/strings';
import { FailureBanner, RivuzeBanner } from '#ui/banners';
import { RivuzeActivityIndicator } from '#ui/loading';
import { LiveRegion, RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

const { getString } = liveWorkoutLocalization;

/**
 * Serves as both the banner's ID and its test ID, so changing it affects tests that look for the
 * banner.
 */
const BANNER = 'activity-session-detail-page-error-banner';

export interface ErrorBannerContent {
  header: string;
  body: string;
}

/**
 * The status role makes this a polite live region, so screen readers can announce the saving
 * without interrupting what they're reading.
 */
function SavingNotice() {
  return (
    <LiveRegion role="status" style={styles.notice}>
      <RivuzeActivityIndicator size={rivuzeSpacing.medium} style={styles.spinner} />
      <RivuzeText style={styles.noticeText}>{getString('activity_details_saving')}</RivuzeText>
    </LiveRegion>
  );
}

/** The element is always the same, so that a list doesn't have to redraw it. */
export const SAVING_NOTICE = <SavingNotice />;

export const TroubleBanner = ({ header, body }: ErrorBannerContent) => (
  <RivuzeBanner bannerID={BANNER} testID={BANNER} headerText={header} bodyText={body} />
);

export const SummaryFailureBanner = ({ onTryAgain }: { onTryAgain: () => void }) => (
  <FailureBanner
    bannerID="post-workout-summary-failed"
    text={getString('post_workout_summary_error_title')}
    onTryAgain={onTryAgain}
  />
);

/**
 * The spinner's alignSelf of 'auto' hands its alignment back to the row, whose alignItems centres
 * it beside the text.
 */
const styles = StyleSheet.create({
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.small,
    marginTop: rivuzeSpacing.base,
    marginHorizontal: rivuzeSpacing.outsideGutter,
  },
  spinner: { alignSelf: 'auto' },
  noticeText: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.core700 },
});
