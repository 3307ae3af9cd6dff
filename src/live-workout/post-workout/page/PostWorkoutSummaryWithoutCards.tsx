import { StyleSheet, View } from 'react-native';

import { liveWorkoutLocalization } from '#live-workout/strings';
import { RivuzeFixedSkeletonLoading } from '#ui/loading';
import { ErrorMessage } from '#ui/pages';
import { rivuzeSpacing } from '#ui/tokens';

import { PICTURE_BELOW_HEADER } from '../pictureMeasures';
import type { SummaryState } from './usePostWorkoutSummaryPageData';

const { getString } = liveWorkoutLocalization;

interface PostWorkoutSummaryWithoutCardsProps {
  state: SummaryState;
  isOffline: boolean;
  hasBrokenCards: boolean;
  /** The service doesn't have the workout. */
  isMissing: boolean;
  onRefresh: () => Promise<void>;
}

const PROBLEMS = {
  Empty: {
    title: getString('post_workout_summary_empty_title'),
    message: getString('post_workout_summary_empty_message'),
  },
  Missing: {
    title: getString('activity_details_not_found_title'),
    message: getString('post_workout_summary_not_found_message'),
  },
  Offline: {
    title: getString('post_workout_summary_error_title'),
    message: getString('post_workout_summary_error_no_internet_message'),
  },
  Failed: {
    title: getString('post_workout_summary_error_title'),
    message: getString('post_workout_summary_error_message'),
  },
};

function findProblem(props: PostWorkoutSummaryWithoutCardsProps) {
  if (props.isOffline) return PROBLEMS.Offline;
  if (props.state === 'Error' || props.hasBrokenCards) return PROBLEMS.Failed;
  return props.isMissing ? PROBLEMS.Missing : PROBLEMS.Empty;
}

function Bars() {
  const bars = { loading: true, showImmediately: true, width: '100%' } as const;
  return (
    <View style={styles.bars}>
      <RivuzeFixedSkeletonLoading {...bars} height={rivuzeSpacing.huge} />
      <RivuzeFixedSkeletonLoading
        {...bars}
        height={rivuzeSpacing.base}
        lines={4}
        accessible={false}
      />
    </View>
  );
}

/** What stands below the header's picture until there are cards. */
export function PostWorkoutSummaryWithoutCards(props: PostWorkoutSummaryWithoutCardsProps) {
  return (
    <View style={styles.belowPicture}>
      {props.state === 'Loading' ? (
        <Bars />
      ) : (
        <ErrorMessage {...findProblem(props)} onTryAgain={() => void props.onRefresh()} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  belowPicture: { paddingTop: PICTURE_BELOW_HEADER },
  bars: { gap: rivuzeSpacing.medium, padding: rivuzeSpacing.outsideGutter },
});
