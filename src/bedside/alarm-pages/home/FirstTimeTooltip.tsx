import { alarmLocalization } from '#bedside/strings';
import { RivuzeBanner } from '#ui/banners';

import { useDismissableElement } from './dismissedElements';

/** Says what is behind the button below it, until the person closes it. */
export function FirstTimeTooltip() {
  const { isShown, dismiss } = useDismissableElement('default-settings-tooltip');
  if (!isShown) return null;

  return (
    <RivuzeBanner
      bannerID="default-settings-tooltip"
      bodyText={alarmLocalization.getString('alarms_home_page_first_open_tooltip')}
      actionIconType="dismiss"
      onDismiss={dismiss}
      overrideBorderPaddingContainerStyle="no-horozontal-padding"
    />
  );
}
