/*
 * Draws the card that sums up a camera workout: the share of good repetitions, the trend, a
 * message, and remarks on a highlighted exercise and on one to work on. The results come in parts
 * that each have their own status, and a part is drawn when it's available. The remarks also need
 * the matching exercise from the caller, who turns the raw movements into exercise items
 * beforehand. The focus remark can hold a video, and presses on an exercise go back to the caller.
 */
import TrendingDown from 'lucide-react-native/icons/trending-down';
import TrendingUp from 'lucide-react-native/icons/trending-up';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { WorkoutsAIMovementsV2 } from '#biometrics/requests';
import { liveWorkoutLocalization } from '#live-workout/strings';
import type { WorkoutsAIMovementsTrend } from '#platform/health-data';
import type { VideoMetadata } from '#platform/media-metadata';
import { wrapSvgWithColor, type Icon } from '#ui/icons';
import { createNumberLockupFormatPropsPercentage, RivuzeNumberLockup } from '#ui/numbers';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing, subjectColors } from '#ui/tokens';

import { ActivitySessionDropdownCard } from './ActivitySessionDropdownCard';
import { ActivityVideoPlayer } from './ActivityVideoPlayer';
import type { ExerciseItem } from './exerciseItems';
import { ExerciseRow, type InteractiveWorkoutTexts } from './ExerciseRow';
import { getRepsText } from './getRepsText';
import { GoodFormExplanation } from './GoodFormExplanation';

const { getString } = liveWorkoutLocalization;

export interface InteractiveWorkoutOverviewProps {
  workoutsAIMovements: WorkoutsAIMovementsV2;
  /**
   * This and focusExerciseData are looked up by the caller. If one is missing, its remark is left
   * out, even when the results hold a message for it.
   */
  highlightExerciseData?: ExerciseItem;
  focusExerciseData?: ExerciseItem;
  /** The address of the picture that shows in place of the video. */
  focusAreaFrameMediaId?: string | null;
  /**
   * The video needs both this and the frame. If either is missing, the remark shows without a
   * player, rather than with the player's error message.
   */
  focusAreaVideoAsset?: VideoMetadata | null;
  texts: InteractiveWorkoutTexts;
  onExercisePress: (exercise: ExerciseItem) => void;
}

/**
 * Partial because a steady trend has no icon. The lookup then gives undefined, and the text stands
 * alone.
 */
const TREND_ICONS: Partial<Record<WorkoutsAIMovementsTrend, Icon>> = {
  Improvement: wrapSvgWithColor(TrendingUp, subjectColors.activity),
  Deterioration: wrapSvgWithColor(TrendingDown, subjectColors.activity),
};

/**
 * There is no entry for NoPreviousData, so Trend has to return before it looks a text up here. A
 * new trend value needs an entry or a return of its own.
 */
const TREND_TEXTS = {
  Improvement: 'activity_details_interactive_workout_trend_improvement',
  Deterioration: 'activity_details_interactive_workout_trend_deterioration',
  NoChange: 'activity_details_interactive_workout_trend_no_change',
} as const;

/** The service adds a list of hints after this text in its message. */
const REMINDER = 'Things to remember:';

/**
 * Draws nothing for a first workout, which has nothing to be compared with. This return also
 * narrows the type, so that the lookup in TREND_TEXTS compiles.
 */
function Trend({ trend }: { trend: WorkoutsAIMovementsTrend }) {
  if (trend === 'NoPreviousData') return null;
  const TrendIcon = TREND_ICONS[trend];

  return (
    <View style={styles.line}>
      {TrendIcon && <TrendIcon width={rivuzeSpacing.base} />}
      <RivuzeText style={styles.small}>{getString(TREND_TEXTS[trend])}</RivuzeText>
    </View>
  );
}

/**
 * The texts and the press handler are passed on unchanged from the overview's props. The children
 * are what differs between the two remarks: a plain message, or advice with a video.
 */
interface RemarkProps extends Pick<InteractiveWorkoutOverviewProps, 'texts' | 'onExercisePress'> {
  label: string;
  exercise: ExerciseItem;
  children: ReactNode;
}

/** An exercise that the service has a remark about. */
function Remark({ label, exercise, texts, onExercisePress, children }: RemarkProps) {
  // Whether describeForm is given decides the layout. With it, the exercise is a pressable row
  // that describes its own repetitions. Without it, the name and the repetitions are plain text,
  // and onExercisePress isn't used.
  return (
    <View style={styles.remark}>
      <RivuzeText style={styles.label}>{label}</RivuzeText>
      {texts.describeForm ? (
        <View style={styles.row}>
          <ExerciseRow item={exercise} texts={texts} onPress={onExercisePress} />
        </View>
      ) : (
        <>
          <RivuzeText style={styles.exercise}>{exercise.exerciseName}</RivuzeText>
          <RivuzeText style={styles.small}>
            {`${getRepsText(exercise)} ${getString('activity_details_good_reps_label')}`}
          </RivuzeText>
        </>
      )}
      {children}
    </View>
  );
}

function FocusMessage({ message }: { message: string }) {
  // The split drops the marker, which is drawn again below in its own style. "Slow down. Things to
  // remember: heels down." gives "Slow down. " and " heels down.", hence the trims. Without the
  // marker, reminder is undefined and the whole message is advice; a message that starts with the
  // marker has empty advice. Text after a second marker would be a third part, which isn't shown.
  const [advice = '', reminder] = message.split(REMINDER);
  return (
    <>
      {!!advice.trim() && <RivuzeText style={styles.message}>{advice.trim()}</RivuzeText>}
      {!!reminder?.trim() && (
        <RivuzeText style={styles.message}>
          <RivuzeText style={styles.reminder}>{REMINDER}</RivuzeText>
          {` ${reminder.trim()}`}
        </RivuzeText>
      )}
    </>
  );
}

/** How a camera workout went as a whole, and in the two exercises that stood out. */
export function InteractiveWorkoutOverview(props: InteractiveWorkoutOverviewProps) {
  const { workoutsAIMovements, highlightExerciseData, focusExerciseData } = props;
  const { texts, onExercisePress } = props;
  const { focusAreaFrameMediaId: frame, focusAreaVideoAsset: video } = props;
  const { overview, highlight, focusArea, perfectRepsPercentage } = workoutsAIMovements;
  // Each of these three is false when its part isn't available, and otherwise the part's content.
  // The status check comes first because it gives access to the content.
  const summary = overview.status === 'Available' && overview.workoutsAIMovementsOverview;
  const best = highlight.status === 'Available' && highlight.workoutsAIMovementsHighlight;
  const focus = focusArea.status === 'Available' && focusArea.workoutsAIMovementsFocusArea;
  // The summary carries the whole card: without it, nothing is drawn, even if the highlight or the
  // focus area is available.
  if (!summary) return null;

  return (
    <ActivitySessionDropdownCard
      cardId="InteractiveWorkoutOverview"
      defaultOpen
      label={getString('activity_details_interactive_workout_overview_title')}
    >
      <View testID="interactive-workout-overview" style={styles.content}>
        <View>
          <View style={styles.line}>
            <RivuzeNumberLockup
              size="large"
              {...createNumberLockupFormatPropsPercentage(perfectRepsPercentage)}
            />
            <RivuzeText style={styles.small}>
              {getString('activity_details_interactive_workout_good_form')}
            </RivuzeText>
            <GoodFormExplanation />
          </View>
          <Trend trend={summary.trend} />
        </View>
        {!!summary.message && <RivuzeText style={styles.message}>{summary.message}</RivuzeText>}
        {best && highlightExerciseData && (
          <Remark
            label={getString('activity_details_interactive_workout_highlight')}
            exercise={highlightExerciseData}
            texts={texts}
            onExercisePress={onExercisePress}
          >
            <RivuzeText style={styles.message}>{best.message}</RivuzeText>
          </Remark>
        )}
        {focus && focusExerciseData && (
          <Remark
            label={getString('activity_details_interactive_workout_focus_area')}
            exercise={focusExerciseData}
            texts={texts}
            onExercisePress={onExercisePress}
          >
            <FocusMessage message={focus.message} />
            {frame && video && (
              <ActivityVideoPlayer
                smallMode
                contentType="InteractiveWorkout"
                frameMediaId={frame}
                videoAssetLocation={video.location}
                videoAssetId={video.id}
                videoName={focusExerciseData.exerciseName}
              />
            )}
          </Remark>
        )}
      </View>
    </ActivitySessionDropdownCard>
  );
}

/**
 * The content's padding and the row's negative margin use the same spacing value and cancel each
 * other out, so a change to one needs the same change to the other.
 */
const styles = StyleSheet.create({
  content: {
    gap: rivuzeSpacing.base,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingBottom: rivuzeSpacing.medium,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: rivuzeSpacing.small },
  remark: { gap: rivuzeSpacing.small },
  // The row is as wide as in the list of exercises.
  row: { marginHorizontal: -rivuzeSpacing.outsideGutter },
  label: { ...rivuzeFontsV2.capsTiny, color: rivuzeColorsV2.core700 },
  exercise: { ...rivuzeFontsV2.h4, color: rivuzeColorsV2.brand700 },
  small: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.core700 },
  message: rivuzeFontsV2.paragraphBase,
  reminder: rivuzeFontsV2.h5,
});
