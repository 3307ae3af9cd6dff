import { StyleSheet, View } from 'react-native';

import { navigate } from '#core/navigation';
import { formatShortDate, isCachedPfpVersionBefore } from '#fitness-plan/base';
import type { WorkoutCardData } from '#fitness-plan/data';
import { CompletedCheckmark } from '#fitness-plan/pictures';
import { getString } from '#fitness-plan/strings';
import { useSafeWindowDimensions } from '#ui/base';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { UpNextComponentCard } from './UpNextComponentCard';
import { WorkoutPicture } from './WorkoutPicture';

const ignoreUpdate = () => {};

interface UpNextCompletedWorkoutComponentProps {
  cardData?: WorkoutCardData;
  adherenceDate: string;
  activitySessionId?: string;
}

/** A workout that was done this week. A press opens its details. */
export function UpNextCompletedWorkoutComponent(props: UpNextCompletedWorkoutComponentProps) {
  const { cardData, activitySessionId: sessionId } = props;
  const { width } = useSafeWindowDimensions();

  function openSession() {
    if (!sessionId) return;
    navigate('ActivitySessionDetailsPage', {
      sessionId,
      sessionVersion: '',
      onActivitySessionUpdated: ignoreUpdate,
    });
  }

  return (
    <UpNextComponentCard
      label={getString('up_next_completed_workout_label', {
        DATE: formatShortDate(props.adherenceDate),
      })}
      title={cardData?.title}
      subtitleTags={isCachedPfpVersionBefore('BETA 2') ? cardData?.subTitle : undefined}
      imageElement={
        cardData && (
          <View>
            <WorkoutPicture cardData={cardData} />
            <View style={styles.shade} />
            <View style={styles.mark}>
              <CompletedCheckmark width={MARK_SIZE} height={MARK_SIZE} />
            </View>
          </View>
        )
      }
      isSkeletonLoading={!cardData}
      onPress={sessionId ? openSession : undefined}
      windowWidth={width}
    />
  );
}

const MARK_SIZE = rivuzeSpacing.medium;

const styles = StyleSheet.create({
  shade: {
    ...StyleSheet.absoluteFill,
    borderRadius: rivuzeSpacing.tiny,
    opacity: 0.5,
    backgroundColor: rivuzeColorsV2.coreDark,
  },
  mark: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
