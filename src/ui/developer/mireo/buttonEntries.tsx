/*
 * Shows the kit's plain, selectable and grouped buttons, with short and long labels to test
 * wrapping and icons. The plain buttons take their look from the variant and their disabled state
 * from a toggle on the page. The selectable ones share one list of tiles, and the group has a
 * button of its own that changes whether a selection can be undone.
 */
import { useState } from 'react';
import { Alert, StyleSheet } from 'react-native';

import {
  MireoButton,
  MireoSelectableButton,
  MireoSelectableButtonGroup,
  Stack,
  useColorMode,
  type MireoButtonProps,
  type MireoDebugPageEntry,
} from '#ui/mireo';

import { crossVariants } from './crossVariants';
import { useDisabling } from './useDisabling';

const LONG_LABEL = 'Some super long text that should overflow to multiple lines';
const ONE_LINE = 'with a 1 liner subtitle';
/**
 * The constant assertion keeps literal types, so that 'Bike' stays an icon name instead of
 * widening to string. The tiles cover a short subtitle, one that wraps and one that is too long to
 * show in full.
 */
const TILES = [
  { buttonId: 'btn-1', title: 'A button', subTitle: ONE_LINE },
  {
    buttonId: 'btn-2',
    title: 'A button',
    icon: 'Bike',
    subTitle: 'with a long subtitle that wrap on multiple lines',
  },
  {
    buttonId: 'btn-3',
    title: 'A button',
    subTitle:
      'This paragraph only takes up room. It is much longer than a tile can show. So it is cut at the end of its second line.',
  },
] as const;

const sayPressed = () => Alert.alert('pressed');

/**
 * One look on six buttons: a minimal label, a short one, an icon on either side, and a long label
 * without and with an icon.
 */
function Buttons(look: MireoButtonProps) {
  const { colorMode } = useColorMode();
  const [isDisabled, toggle] = useDisabling('toggle_disabled');
  // The page's own values come after the look, so the toggle decides even if a variant sets
  // isDisabled.
  const props = { ...look, isDisabled, onPress: sayPressed };

  // The toggle stays outside the panel and doesn't get these props, so it can still be pressed
  // while the samples are disabled.
  return (
    <Stack space={4}>
      {toggle}
      <Stack space={4} padding={4} style={panels[colorMode]}>
        <MireoButton {...props}>1</MireoButton>
        <MireoButton {...props}>Some text</MireoButton>
        <MireoButton {...props} icon="Lightning">
          With left icon
        </MireoButton>
        <MireoButton {...props} icon="Bike" inverseIcon>
          With right icon
        </MireoButton>
        <MireoButton {...props}>{LONG_LABEL}</MireoButton>
        <MireoButton {...props} icon="Cloudy">
          {LONG_LABEL}
        </MireoButton>
      </Stack>
    </Stack>
  );
}

export const MireoButtonDebug: MireoDebugPageEntry<MireoButtonProps> = {
  pageName: 'MireoButton',
  Page: Buttons,
  variants: crossVariants(['primary', 'secondary', 'tertiary'], ['sm', 'lg']),
  profilingTimes: [10, 5],
};

export const MireoSelectableButtonDebug: MireoDebugPageEntry<{ onPress: () => void }> = {
  pageName: 'MireoSelectableButton',
  // The variant's props are spread last and give all four buttons the same press handler. The
  // panel is the light one whatever the color mode.
  Page: (props) => (
    <Stack space={4} padding={4} style={panels.light}>
      {TILES.map((tile) => (
        <MireoSelectableButton key={tile.buttonId} {...tile} {...props} />
      ))}
      <MireoSelectableButton title="Selected button" subTitle={ONE_LINE} isSelected {...props} />
    </Stack>
  ),
  variants: [['primary-sm', { onPress: sayPressed }]],
  profilingTimes: [10, 5],
};

/**
 * Holds just the deselectable flag. The label names the current mode, not the one that a press
 * switches to.
 */
function Group() {
  const [deselectable, setDeselectable] = useState(true);

  return (
    <Stack space={4} padding={4}>
      <MireoButton size="sm" testID="deselectable" onPress={() => setDeselectable(!deselectable)}>
        {deselectable ? 'deselectable' : 'selectable'}
      </MireoButton>
      <MireoSelectableButtonGroup buttons={TILES} deselectable={deselectable} testID="btn-group" />
    </Stack>
  );
}

export const MireoSelectableButtonGroupDebug: MireoDebugPageEntry = {
  pageName: 'MireoSelectableButtonGroup',
  Page: Group,
  variants: [['default', {}]],
  profilingTimes: [10, 5],
};

/**
 * The keys must match the values of colorMode, because the plain buttons look up their panel by
 * it.
 */
const panels = StyleSheet.create({
  light: { backgroundColor: '#CCC' },
  dark: { backgroundColor: '#222' },
});
