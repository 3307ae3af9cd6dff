/*
 * Draws a row with the formatted name of a period between two arrow buttons. The granularity picks
 * both the format of the name and the spoken labels of the arrows. It keeps no state: a press only
 * reports its direction, and the name changes when the caller passes a new `date`.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import {
  type RivuzeTimeGranularity,
  RivuzeTimeGranularityToDurationUnit,
} from '#platform/relative-time';
import { IcoPlay as Triangle } from '#ui/icons';
import { isoToFormattedDate } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { disabledOpacity, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { getString } from './strings';

type Direction = 'left' | 'right';

interface RivuzeDateStripControllerProps {
  /** The date and time in ISO format. */
  date: string;
  /** The length of the period. By default, it's a year. */
  timeGranularity?: RivuzeTimeGranularity;
  onPressArrow?: (direction: Direction) => void;
  leftArrowDisabled?: boolean;
  rightArrowDisabled?: boolean;
}

/**
 * Units for formatting the title. The arrow labels use another table,
 * RivuzeTimeGranularityToDurationUnit, so a new granularity needs an entry in both.
 */
const DATE_UNITS = { D: 'd', W: 'w', M: 'M', Y: 'y' } as const;
/**
 * Also the arrows' greatest width. Half of it is their corner radius, which keeps them round at
 * any size, because they are square and never wider than this.
 */
const HEIGHT = rivuzeSpacing.xl;
const TRIANGLE_SIZE = 12;

/** The name of a period between two arrows. The caller changes the date. */
export function RivuzeDateStripController(props: RivuzeDateStripControllerProps) {
  const { date, timeGranularity = 'Y', onPressArrow } = props;
  const unit = RivuzeTimeGranularityToDurationUnit[timeGranularity];

  // A plain function rather than a component, since a component defined here would be a new type
  // on every render and its arrow would be mounted again. Both arrows use one icon, flipped for
  // the left.
  const drawArrow = (direction: Direction, label: string, disabled = false) => (
    <Pressable
      role="button"
      aria-label={label}
      disabled={disabled}
      hitSlop={rivuzeSpacing.small}
      onPress={() => onPressArrow?.(direction)}
      style={({ pressed }) => [styles.arrow, (disabled || pressed) && styles.faded]}
    >
      <View style={direction === 'left' && styles.mirrored}>
        <Triangle width={TRIANGLE_SIZE} color={rivuzeColorsV2.coreDark} />
      </View>
    </Pressable>
  );

  return (
    <View style={styles.strip}>
      {drawArrow('left', getString(`previous_${unit}`), props.leftArrowDisabled)}
      <RivuzeText numberOfLines={1} aria-live="polite" style={styles.title}>
        {isoToFormattedDate(date, DATE_UNITS[timeGranularity])}
      </RivuzeText>
      {drawArrow('right', getString(`next_${unit}`), props.rightArrowDisabled)}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', alignItems: 'center', minHeight: HEIGHT },
  title: { ...rivuzeFontsV2.medium, flex: 1, textAlign: 'center' },
  arrow: {
    alignItems: 'center',
    justifyContent: 'center',
    width: '10%',
    maxWidth: HEIGHT,
    aspectRatio: 1,
    borderRadius: HEIGHT / 2,
    backgroundColor: 'rgba(220,220,220,0.5)',
  },
  faded: { opacity: disabledOpacity },
  mirrored: { transform: [{ scaleX: -1 }] },
});
