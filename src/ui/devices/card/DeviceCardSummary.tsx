/*
 * Lays out a device's picture, name, status lines and battery in a row. The same content goes into
 * a button or a plain view, depending on whether there is a press handler. Both get one spoken
 * label, built from the name, the status texts and the battery, so that the parts aren't read
 * separately. The card size and the window width together set the picture's size.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { useIsSmallWindowWidth } from '#ui/base';
import { CaretIcon } from '#ui/icons';
import { formatAccessible } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { type ColorKeyV2, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { BatteryStatusIconView } from '../status/BatteryStatusIconView';
import { describeBattery } from '../status/describeBattery';
import type { DeviceIconProps } from '../status/DeviceIconProps';
import { DevicePictureLayers } from '../status/DevicePictureLayers';

/**
 * The constant and the type share a name, so callers can write DeviceCardSizeEnum.small as a value
 * and use the same import as a type.
 */
export const DeviceCardSizeEnum = { small: 'small', large: 'large' } as const;
export type DeviceCardSizeEnum = keyof typeof DeviceCardSizeEnum;

export interface DeviceCardStatusRow {
  /**
   * The text below the name. An empty one keeps its line, so that the card's height stays the same.
   */
  text: string;
  color: ColorKeyV2;
}

export interface DeviceCardSummaryProps {
  name: string;
  statusIcon: DeviceIconProps;
  statusRows: readonly DeviceCardStatusRow[];
  /** The size of the card. Use "large" at the top of the device's own page. */
  cardSize: DeviceCardSizeEnum;
  /**
   * Without it, the card is not a button and shows no caret.
   */
  onPress?: () => void;
}

const NO_BREAK_SPACE = '\u00a0';

/** The device's picture, name and state. The screen reader treats them as one element. */
export function DeviceCardSummary(props: DeviceCardSummaryProps) {
  const { name, statusIcon, statusRows, cardSize, onPress } = props;
  // The battery is drawn at the end of the row, so it's split from the props that go to the
  // picture.
  const { battery, ...picture } = statusIcon;
  const isNarrow = useIsSmallWindowWidth();
  const { pictureSize, narrowPictureSize, nameFont } = SIZES[cardSize];
  const side = isNarrow ? narrowPictureSize : pictureSize;

  // Skips empty texts and a missing battery, so there are no stray commas: a name with the rows
  // "Connected" and an empty one is joined from two parts. The no-break space used on screen
  // doesn't get in here.
  const spoken = [name, ...statusRows.map(({ text }) => text), battery && describeBattery(battery)]
    .flatMap((text) => (text ? formatAccessible(text) : []))
    .join(', ');

  // The rows are keyed by index because two of them may have the same text, such as an empty one.
  const content = (
    <>
      <View style={{ width: side, height: side }}>
        <DevicePictureLayers {...picture} centered />
      </View>
      <View style={styles.texts}>
        <RivuzeText numberOfLines={2} style={nameFont}>
          {name}
        </RivuzeText>
        {statusRows.map(({ text, color }, index) => (
          <RivuzeText key={index} style={[rivuzeFontsV2.small, { color: rivuzeColorsV2[color] }]}>
            {text || NO_BREAK_SPACE}
          </RivuzeText>
        ))}
      </View>
      {battery && <BatteryStatusIconView {...battery} />}
      {onPress && <CaretIcon />}
    </>
  );

  // "accessible" makes the plain view a single element for the screen reader. Pressable does that
  // by default.
  if (!onPress) {
    return (
      <View accessible role="group" aria-label={spoken} style={styles.summary}>
        {content}
      </View>
    );
  }

  return (
    <Pressable
      role="button"
      aria-label={spoken}
      onPress={() => onPress()}
      style={({ pressed }) => [styles.summary, pressed && styles.pressed]}
    >
      {content}
    </Pressable>
  );
}

/**
 * Read only during render, so it can stand below the component. A large picture has a side of 128,
 * or 88 in a narrow window.
 */
const SIZES = {
  small: { pictureSize: 80, narrowPictureSize: 64, nameFont: rivuzeFontsV2.h4 },
  large: { pictureSize: 128, narrowPictureSize: 88, nameFont: rivuzeFontsV2.h3 },
};

const styles = StyleSheet.create({
  summary: { flexDirection: 'row', alignItems: 'center', padding: rivuzeSpacing.insideGutter },
  pressed: { backgroundColor: rivuzeColorsV2.core100 },
  texts: {
    flex: 1,
    gap: rivuzeSpacing.micro,
    marginLeft: rivuzeSpacing.base,
    marginRight: rivuzeSpacing.tiny,
  },
});
