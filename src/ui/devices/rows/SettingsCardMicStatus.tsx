import { useStoreSelector } from '#core/store';
import { IcoMicStatusDisabled, IcoMicStatusMute, IcoToneSettings } from '#ui/icons';
import { formatAccessible } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2 } from '#ui/tokens';

import { getString } from '../strings';
import { iconSize, SettingsCardRow } from './SettingsCardRow';

const LOOKS = {
  On: { Icon: IcoToneSettings, text: 'microphones_on', style: undefined },
  Off: { Icon: IcoMicStatusMute, text: 'microphones_off', style: undefined },
  Unknown: {
    Icon: IcoMicStatusDisabled,
    text: 'microphones_unknown',
    style: { color: rivuzeColorsV2.core700 },
  },
} as const;

/**
 * The row with the band's microphone. It shows no state while the band is away, because the
 * microphone is switched on the band itself.
 */
export function SettingsCardMicStatus() {
  const status = useStoreSelector(({ common }) =>
    common?.accessory.accessoryStatus === 'Connected' ? common.accessory.micStatus : 'Unknown',
  );
  const { Icon, text, style } = LOOKS[status];

  return (
    <SettingsCardRow icon={<Icon {...iconSize} />} title={getString('microphones')}>
      <RivuzeText accessibilityLabel={formatAccessible(getString(text))} style={style}>
        {getString(text)}
      </RivuzeText>
    </SettingsCardRow>
  );
}
