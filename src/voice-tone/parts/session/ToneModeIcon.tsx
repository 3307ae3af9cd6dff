/*
 * Maps a session mode to an icon and a spoken label, and draws the icon at the wanted size. The
 * table below holds both color variants of each mode, so the component only looks up a row and
 * picks a column.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';

import type { Icon } from '#ui/icons';

import { SessionMode } from '../../data/records';
import {
  IcoVbmLive,
  IcoVbmLiveCore,
  IcoVbmManual,
  IcoVbmManualCore,
  VbmIconModeAuto,
} from '../../pictures';
import { vbmL10n } from '../../strings';

const LIVE_MODE_ICON_A11Y_LABEL = vbmL10n.getString('vbm_live_mode_icon_a11y_label');
const MANUAL_MODE_ICON_A11Y_LABEL = vbmL10n.getString('vbm_manual_mode_icon_a11y_label');
const ADC_MODE_ICON_A11Y_LABEL = vbmL10n.getString('vbm_adc_mode_icon_a11y_label');

interface ModeEntry {
  label: string;
  core: Icon;
  base: Icon;
}

/**
 * The Record type makes the compiler demand a row for every mode. Auto has one picture for both
 * colors, and Unknown borrows the label and the base picture of Manual, so for these two the color
 * prop changes nothing.
 */
const MODES: Readonly<Record<SessionMode, ModeEntry>> = {
  Live: { label: LIVE_MODE_ICON_A11Y_LABEL, core: IcoVbmLiveCore, base: IcoVbmLive },
  Manual: { label: MANUAL_MODE_ICON_A11Y_LABEL, core: IcoVbmManualCore, base: IcoVbmManual },
  Auto: { label: ADC_MODE_ICON_A11Y_LABEL, core: VbmIconModeAuto, base: VbmIconModeAuto },
  Unknown: { label: MANUAL_MODE_ICON_A11Y_LABEL, core: IcoVbmManual, base: IcoVbmManual },
};

interface ToneModeIconProps {
  sessionMode: SessionMode;
  /** The icon's color. Use "core" beside results. */
  color?: 'core' | 'base';
  size?: number;
  containerStyle?: StyleProp<ViewStyle>;
}

/** The icon for how a conversation was captured. */
export function ToneModeIcon({
  sessionMode,
  color = 'base',
  size = 24,
  containerStyle,
}: ToneModeIconProps) {
  // The color prop is itself the key of the icon. The new name starts with a capital because JSX
  // would otherwise take it for a built-in element.
  const { label, [color]: ModeIcon } = MODES[sessionMode];
  return (
    <View accessible role="img" aria-label={label} style={containerStyle}>
      <ModeIcon width={size} height={size} />
    </View>
  );
}
