/*
 * Draws two radio buttons, one for each wrist, with a picture of the band between them when its
 * kind is known. The selected side belongs to the caller: a press only reports the side through
 * `onSelect`, and the mark moves when the caller passes the new `selectedHand`. Both halves get
 * the selector's props and differ only in their `side`, which picks the icon and the text.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import type { OrvelDeviceName } from '#connectivity/accessory';
import type { BodySide } from '#platform/health-data';
import { RivuzeRadioButton } from '#ui/buttons';
import { IcoHandLeftSettings, IcoHandRightSettings, QzvSettings, RosselSettings } from '#ui/icons';
import { platformLocalization } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { cornerRadius, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

interface RivuzeBandHandSelectorProps {
  /**
   * With null or undefined, neither hand is checked.
   */
  selectedHand?: BodySide | null;
  onSelect: (hand: BodySide) => void;
  /** The kind of band, which is shown between the hands if it's known. */
  deviceType?: OrvelDeviceName;
  testID?: string;
}

const { getString } = platformLocalization;

/**
 * The key `unknown` also stands in for a missing device type. Its undefined entry means that no
 * picture is drawn, so the hands stand next to each other.
 */
const BANDS = { rossel: RosselSettings, qzv: QzvSettings, unknown: undefined };

/**
 * The keys must be the values of `BodySide`, because a side is used both to look up its entry and
 * as the answer.
 */
const HANDS = {
  Left: { Icon: IcoHandLeftSettings, key: 'settings_card_wrist_selection_label_left' },
  Right: { Icon: IcoHandRightSettings, key: 'settings_card_wrist_selection_label_right' },
} as const;

/** Selects the wrist on which the band is worn. */
export function RivuzeBandHandSelector(props: RivuzeBandHandSelectorProps) {
  const Band = BANDS[props.deviceType ?? 'unknown'];

  return (
    <View
      role="radiogroup"
      aria-label={getString('settings_card_wrist_selection_title')}
      testID={props.testID}
      style={styles.row}
    >
      <Hand side="Left" {...props} />
      {Band && <Band width={rivuzeSpacing.huge} />}
      <Hand side="Right" {...props} />
    </View>
  );
}

/**
 * Takes only what it needs from the selector's props, which are all spread into it. Pressing the
 * hand that is already selected calls `onSelect` again.
 */
function Hand({ side, selectedHand, onSelect }: RivuzeBandHandSelectorProps & { side: BodySide }) {
  const { Icon, key } = HANDS[side];
  // Drives the spoken state, the border and the radio button together, so that they can't
  // disagree.
  const isSelected = side === selectedHand;

  return (
    <Pressable
      role="radio"
      aria-label={getString(key)}
      aria-checked={isSelected}
      onPress={() => onSelect(side)}
      style={({ pressed }) => [styles.hand, isSelected && styles.chosen, pressed && styles.pressed]}
    >
      <Icon width={rivuzeSpacing.xl} />
      <View style={styles.choice}>
        <RivuzeRadioButton selected={isSelected} />
        <RivuzeText style={styles.name}>{getString(key)}</RivuzeText>
      </View>
    </Pressable>
  );
}

/**
 * Later styles win, so a selected hand that is pressed takes the background of `pressed` but keeps
 * the border of `chosen`.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'stretch',
    gap: rivuzeSpacing.small,
  },
  hand: {
    flex: 1,
    alignItems: 'center',
    gap: rivuzeSpacing.small,
    paddingVertical: rivuzeSpacing.base,
    paddingHorizontal: rivuzeSpacing.small,
    borderWidth: 1,
    borderRadius: cornerRadius,
    borderColor: rivuzeColorsV2.core400,
  },
  chosen: { borderColor: rivuzeColorsV2.brand600, backgroundColor: rivuzeColorsV2.brand050 },
  pressed: { backgroundColor: rivuzeColorsV2.core100 },
  choice: { flexDirection: 'row', alignItems: 'center', gap: rivuzeSpacing.small },
  name: { ...rivuzeFontsV2.base, flexShrink: 1 },
});
