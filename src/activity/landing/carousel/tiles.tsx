/*
 * Draws the pressable tiles for workouts: one that starts a new workout, one for a single workout
 * and one for the total of a subtype. Each is built on the same base tile, which owns the button
 * role, the pressed look and the spoken label, so the callers only supply label parts, handlers
 * and content. The tile of a single workout navigates by itself, while the other two leave the
 * press to whoever renders them. No state is kept here; what is shown follows from the props.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import {
  createSessionPageParams,
  getActiveMilliseconds,
  mapSessionSubtypeToActivityName,
  type ActivitySummaryWorkout,
} from '#activity/data';
import { mapSessionSubtypeToThumbnail } from '#activity/pictures';
import { activityLocalization } from '#activity/strings';
import { interimExtractFeatureAttributeValueOrNull } from '#biometrics/data';
import { createDurationInHoursAndMinutesAccessibilityLabel } from '#biometrics/graphs';
import { navigate } from '#core/navigation';
import type { TimeWindow } from '#platform/relative-time';
import { isDebugBuild } from '#platform/utilities';
import { IcoAdd, pictureTones } from '#ui/icons';
import {
  createNumberLockupFormatPropsCount,
  createNumberLockupFormatPropsDurationHrMinOrMin,
  RivuzeNumberLockup,
} from '#ui/numbers';
import { formatAccessible } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import type { SubtypeAggregate } from './aggregates';
import { formatPoints, getWorkoutName } from './texts';

const { getString } = activityLocalization;
/**
 * The picture's width and height and the round background use the same number, so the picture
 * fills the disc exactly; the radius is half of it, 32.
 */
const CIRCLE = 64;

interface TileProps {
  /**
   * The parts of the label in the order in which they are read. The label replaces the text inside
   * the tile for a screen reader, so whatever matters there has to be in this list.
   */
  spoken: string[];
  onPress: () => void;
  onLongPress?: () => void;
  testID?: string;
  children: ReactNode;
}

/**
 * Takes `spoken` out so that the other props can go to the Pressable as they are. The role, label
 * and style come after the spread and can't be overridden. Each part is formatted by itself and
 * then joined with a comma: a name, a duration and points read as "Rowing, 30 minutes, 30 pts".
 */
function Tile({ spoken, ...props }: TileProps) {
  return (
    <Pressable
      {...props}
      role="button"
      accessibilityLabel={spoken.map(formatAccessible).join(', ')}
      style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
    />
  );
}

/**
 * Both texts keep to one line. The caption and the name are limited to the tile's width, so a long
 * name is cut off and doesn't widen the tile.
 */
function Caption({ name, milliseconds }: { name: string; milliseconds: number }) {
  return (
    <View style={styles.caption}>
      <RivuzeText numberOfLines={1} style={styles.name}>
        {name}
      </RivuzeText>
      <RivuzeNumberLockup
        size="small"
        linesOfText={1}
        {...createNumberLockupFormatPropsDurationHrMinOrMin(milliseconds)}
      />
    </View>
  );
}

/**
 * The spoken label is a string of its own, not the text that is drawn under the circle.
 */
export function AddTile({ onPress }: { onPress: () => void }) {
  return (
    <Tile
      spoken={[getString('landing_carousel_aggregate_tile_new_activity_accessibility')]}
      onPress={onPress}
    >
      <View style={[styles.circle, styles.addCircle]}>
        <IcoAdd color={rivuzeColorsV2.brand700} />
      </View>
      <RivuzeText style={[styles.name, styles.addText]}>
        {getString('new_activity_add_button_newline')}
      </RivuzeText>
    </Tile>
  );
}

/**
 * Without points the circle shows the picture alone, with no empty badge.
 */
function ActivityCarouselCardCircle(props: { workout: ActivitySummaryWorkout; points?: string }) {
  const { sessionSubtype, creationType } = props.workout.legacyEdge;
  // JSX takes a lowercase tag for a built-in element. Reading the component from an object's
  // property makes it a valid tag although it is chosen at run time.
  const thumbnail = { Picture: mapSessionSubtypeToThumbnail(sessionSubtype, creationType) };

  return (
    <View style={styles.circle}>
      <thumbnail.Picture width={CIRCLE} height={CIRCLE} />
      {props.points && (
        <View style={styles.badge}>
          <RivuzeText numberOfLines={1} style={styles.points}>
            {props.points}
          </RivuzeText>
        </View>
      )}
    </View>
  );
}

/**
 * The name, duration and points are worked out once and used for both the drawn and the spoken
 * tile, so the two can't differ.
 */
export function SessionTile(props: { workout: ActivitySummaryWorkout; timeWindow: TimeWindow }) {
  const { legacyEdge: edge, scoreFeature } = props.workout;
  const milliseconds = getActiveMilliseconds(props.workout);
  const name = getWorkoutName(edge);
  // The service calculates the points, so a workout without its version has none yet.
  const points = edge.version
    ? formatPoints(interimExtractFeatureAttributeValueOrNull(scoreFeature), props.timeWindow)
    : undefined;

  const open = () => navigate('ActivitySessionDetailsPage', createSessionPageParams(edge));
  // Leads to the same page as a plain press, but with the flag for the summary. It is passed on
  // only in debug builds; elsewhere the long press handler is undefined.
  const openSummary = () =>
    navigate('ActivitySessionDetailsPage', {
      sessionId: edge.id,
      sessionVersion: edge.version,
      debugPostWorkoutSummary: true,
    });

  return (
    <Tile
      testID="activity-carousel-card"
      spoken={[
        name,
        createDurationInHoursAndMinutesAccessibilityLabel(milliseconds),
        ...(points ? [points] : []),
      ]}
      onPress={open}
      onLongPress={isDebugBuild() ? openSummary : undefined}
    >
      <ActivityCarouselCardCircle workout={props.workout} points={points} />
      <Caption name={name} milliseconds={milliseconds} />
    </Tile>
  );
}

export function AggregateTile(props: { aggregate: SubtypeAggregate; onPress: () => void }) {
  const { subtype, sessionCount, totalTimeMilliseconds } = props.aggregate;
  const name = mapSessionSubtypeToActivityName(subtype);
  // Only the formatted number of the first pair is used. The formatter's unit is dropped for the
  // carousel's own, which `prefixUnit` asks the lockup to treat as a prefix. The spoken label gets
  // the bare number without that unit.
  const [{ value }] = createNumberLockupFormatPropsCount(sessionCount).valueUnitPairs;
  const unit = getString('landing_carousel_aggregate_tile_session_count_prefix_unit');

  return (
    <Tile
      spoken={[
        name,
        value,
        createDurationInHoursAndMinutesAccessibilityLabel(totalTimeMilliseconds),
      ]}
      onPress={props.onPress}
    >
      <View style={[styles.circle, styles.countCircle]}>
        <RivuzeNumberLockup
          size="medium"
          linesOfText={1}
          prefixUnit
          valueUnitPairs={[{ value, unit }]}
        />
      </View>
      <Caption name={name} milliseconds={totalTimeMilliseconds} />
    </Tile>
  );
}

/**
 * The badge is positioned against the circle, and its negative `bottom` lets it hang over the
 * lower edge. Hiding the circle's overflow would cut it off.
 */
const styles = StyleSheet.create({
  tile: {
    flexGrow: 1,
    alignItems: 'center',
    gap: rivuzeSpacing.base,
    paddingVertical: rivuzeSpacing.base,
    paddingHorizontal: rivuzeSpacing.tiny,
  },
  pressed: { backgroundColor: rivuzeColorsV2.core100 },
  circle: {
    width: CIRCLE,
    height: CIRCLE,
    borderRadius: CIRCLE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  addCircle: { backgroundColor: rivuzeColorsV2.brand100 },
  countCircle: { backgroundColor: pictureTones.activity.disc },
  badge: {
    position: 'absolute',
    bottom: -rivuzeSpacing.small,
    paddingHorizontal: rivuzeSpacing.small,
    borderRadius: rivuzeSpacing.base,
    borderWidth: 1,
    borderColor: pictureTones.activity.shadow,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
  points: rivuzeFontsV2.numberTiny,
  caption: { alignItems: 'center', maxWidth: '100%', gap: rivuzeSpacing.micro },
  // The letters have no extra spacing, so that long names fit a small phone's tile.
  name: {
    ...rivuzeFontsV2.capsTiny,
    letterSpacing: 0,
    maxWidth: '100%',
    color: rivuzeColorsV2.brandText,
  },
  addText: { textAlign: 'center', color: rivuzeColorsV2.lightBaseLink },
});
