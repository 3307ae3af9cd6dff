import { alarmLocalization } from '#bedside/strings';
import { RivuzeBanner } from '#ui/banners';

import type { PageMemory } from './pageMemory';

const KEY = 'default-settings-tooltip';

/** A tooltip that explains the button below it, until the person closes it. */
export function FirstTimeTooltip({ memory }: { memory: PageMemory }) {
  if (!memory.isShown(KEY)) return null;

  return (
    <RivuzeBanner
      isTip
      bannerID={KEY}
      bodyText={alarmLocalization.getString('alarms_home_page_first_open_tooltip')}
      actionIconType="dismiss"
      onDismiss={() => memory.dismiss(KEY)}
      overrideBorderPaddingContainerStyle="no-horozontal-padding"
    />
  );
}
