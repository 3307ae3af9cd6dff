import { distinctUntilChanged, map } from 'rxjs';

import { getHelpPageAddress, isNocturoDevice } from '#bedside/device';
import { bedsideLocalization } from '#bedside/strings';
import {
  connectionStatusProvider,
  deviceErrorBannerGateway,
  type ConnectionStatus,
} from '#connectivity/devices';
import {
  BannerWidget,
  BottomSheetContentWidget,
  ChainingBehavior,
  navigateBehavior,
  switchesOf,
  type WidgetRecord,
} from '#settings/framework';

const { getString } = bedsideLocalization;

/** The banner for a device that can't be reached, and the sheet that it opens. */
function offlineErrorBannerPlacements(): WidgetRecord[] {
  return BottomSheetContentWidget.withHelperBehavior('nocturo_offline_sheet', (visibility) => {
    const { visible, show, hide } = switchesOf(visibility);
    const openHelp = navigateBehavior('SettingsHelpPage', {
      customPallikUrl: getHelpPageAddress('deviceOffline'),
    });

    return {
      bottomSheetPayload: {
        visible,
        headline: getString('device_offline_sheet_headline'),
        children: {
          type: BottomSheetContentWidget.TEXT_CHILDREN_TYPE,
          text: getString('device_offline_sheet_text'),
        },
        ctaButtonText: getString('device_offline_sheet_button'),
        ctaButtonOnPress: hide,
        linkButtonText: getString('device_offline_sheet_help_link'),
        linkButtonOnPress: ChainingBehavior.createPayload('asyncSeq')
          .then(hide)
          .then(openHelp)
          .final(),
        onCloseTouch: hide,
      },
      consumerWidgets: [
        BannerWidget.createPlacement({
          key: 'nocturo_offline_banner',
          bodyText: getString('device_offline_banner_text'),
          actionIconType: { type: 'caret' },
          onBannerPress: show,
        }),
      ],
    };
  });
}

const BANNERS: Record<ConnectionStatus['status'], () => WidgetRecord[]> = {
  Connected: () => [],
  Disconnected: offlineErrorBannerPlacements,
  // The device itself has no error, and its status already names the missing network.
  PhoneOffline: () => [],
  Unknown: () => [
    BannerWidget.createPlacement({
      key: 'nocturo_unknown_banner',
      bodyText: getString('device_unknown_banner_text'),
    }),
  ],
};

/** Shows wherever the device has banners that it can't be reached. */
export function registerNocturoErrorBanners(): void {
  deviceErrorBannerGateway.registerImplementation({
    name: 'NocturoBannerProvider',
    canHandle: isNocturoDevice,
    query: (device) =>
      connectionStatusProvider.getConnectionStatus(device).pipe(
        map(({ status }) => status),
        // The status is repeated with each sync, but a banner only counts once.
        distinctUntilChanged(),
        map((status) => BANNERS[status]()),
      ),
  });
}
