import { StyleSheet, View } from 'react-native';

import { liveWorkoutLocalization } from '#live-workout/strings';
import { ActivityPicture } from '#ui/icons';
import { RivuzeFixedSkeletonLoading } from '#ui/loading';
import { PageMessage, RivuzeFullPageErrorMessage } from '#ui/pages';
import { commonStrings } from '#ui/strings';
import { rivuzeSpacing } from '#ui/tokens';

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

const NOTHING_YET = {
  title: getString('post_workout_summary_empty_title'),
  text: getString('post_workout_summary_empty_message'),
};
const MISSING = {
  title: getString('activity_details_not_found_title'),
  text: getString('post_workout_summary_not_found_message'),
};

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
  const { state, isOffline } = props;
  const tryAgain = () => void props.onRefresh();

  if (state === 'Loading') return <Bars />;
  if (isOffline || state === 'Error' || props.hasBrokenCards) {
    return (
      <RivuzeFullPageErrorMessage
        networkErrorType={isOffline ? 'ConnectionError' : 'GenericError'}
        title={getString('post_workout_summary_error_title')}
        text={getString('post_workout_summary_error_message')}
        onPressTryAgain={tryAgain}
      />
    );
  }
  return (
    <PageMessage
      picture={ActivityPicture}
      {...(props.isMissing ? MISSING : NOTHING_YET)}
      action={{ title: commonStrings.getString('try_again'), onPress: tryAgain }}
    />
  );
}

const styles = StyleSheet.create({
  bars: { gap: rivuzeSpacing.medium, padding: rivuzeSpacing.outsideGutter },
});
