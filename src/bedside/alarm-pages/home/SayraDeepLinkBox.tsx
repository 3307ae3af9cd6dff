import { alarmLocalization } from '#bedside/strings';
import { isIOS, NativeLinks } from '#native';
import { buildSettings, createLogger, describeError } from '#platform/utilities';
import { RivuzeBanner } from '#ui/banners';
import { IcoSayra } from '#ui/icons';

const { getString } = alarmLocalization;

const log = createLogger('SayraDeepLinkBox');

const getAddress = () =>
  isIOS()
    ? 'sayra://any#v2/reminders-alarms-timers/alarms-orvel-app'
    : `https://${buildSettings.get('sayraWebHost')}/spa/index.html#v2/reminders-alarms-timers/alarms-orvel-app?ref=`;

interface SayraDeepLinkBoxProps {
  /** Called when the person closes the box, which is for good for this device. */
  onClose: () => void;
}

/** A link to the alarms of the voice assistant, which ring on its own devices. */
export function SayraDeepLinkBox({ onClose }: SayraDeepLinkBoxProps) {
  return (
    <RivuzeBanner
      isTip
      bannerID="sayra-deep-link"
      bannerIcon={IcoSayra}
      headerText={getString('alarms_home_page_sayra_deep_link_title')}
      bodyText={getString('alarms_home_page_sayra_deep_link_description')}
      onBannerPress={() => {
        NativeLinks.openURL(getAddress()).catch((error: unknown) =>
          log.warn(`The voice assistant doesn't open: ${describeError(error)}`),
        );
      }}
      actionIconType="dismiss"
      onDismiss={onClose}
    />
  );
}
