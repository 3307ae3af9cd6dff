/*
 * Fills the page when there is no workout to draw, with one of three views chosen by the state of
 * the service's answer: placeholder bars, an error that offers another try, or a message that the
 * workout wasn't found.
 */
import { StyleSheet, View } from 'react-native';

import { liveWorkoutLocalization } from '#live-workout/strings';
import { ActivityPicture } from '#ui/icons';
import { RivuzeFixedSkeletonLoading } from '#ui/loading';
import { PageMessage, RivuzeFullPageErrorMessage } from '#ui/pages';
import { rivuzeSpacing } from '#ui/tokens';

import type { ActivitySessionDetailPageData } from './useActivitySessionDetailPageData';

const { getString } = liveWorkoutLocalization;
const { huge, medium, outsideGutter } = rivuzeSpacing;

const BARS = { loading: true, showImmediately: true, width: '100%', lineSpacing: medium } as const;
const CHART_HEIGHT = 240;

interface WithoutWorkoutProps {
  state: ActivitySessionDetailPageData['state'];
  onTryAgain: () => void;
}

/** What the page shows while it knows nothing of its workout. */
export function WithoutWorkout({ state, onTryAgain }: WithoutWorkoutProps) {
  if (state === 'Loading') {
    // The second and third blocks aren't accessible, so a screen reader meets one loading element
    // instead of three.
    return (
      <View style={styles.bars}>
        <RivuzeFixedSkeletonLoading {...BARS} height={huge} />
        <RivuzeFixedSkeletonLoading {...BARS} height={CHART_HEIGHT} accessible={false} />
        <RivuzeFixedSkeletonLoading {...BARS} lines={4} height={huge} accessible={false} />
      </View>
    );
  }
  // 'Success' without a workout ends in the not-found message. So would a state added to the data
  // hook's type later, as just 'Loading' and 'Error' are checked by name.
  return state === 'Error' ? (
    <RivuzeFullPageErrorMessage onPressTryAgain={onTryAgain} />
  ) : (
    <PageMessage
      role="alert"
      picture={ActivityPicture}
      title={getString('activity_details_not_found_title')}
      text={getString('activity_details_not_found_message')}
    />
  );
}

const styles = StyleSheet.create({ bars: { gap: medium, padding: outsideGutter } });
