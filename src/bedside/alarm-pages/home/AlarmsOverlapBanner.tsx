import { useState } from 'react';

import { alarmLocalization } from '#bedside/strings';
import { RivuzeBanner } from '#ui/banners';
import { IcoAlarmsSettings } from '#ui/icons';
import { RivuzeBottomSheetContent } from '#ui/sheets';

const { getString } = alarmLocalization;

interface AlarmsOverlapBannerProps {
  isShown: boolean;
  /** Closes the banner for good. */
  onDismiss: () => void;
}

/**
 * Tells that some alarms ring close together, and explains what their lights and smart alarms do
 * then.
 */
export function AlarmsOverlapBanner({ isShown, onDismiss }: AlarmsOverlapBannerProps) {
  const [isExplained, setIsExplained] = useState(false);
  const close = () => setIsExplained(false);

  return (
    <>
      {isShown && (
        <RivuzeBanner
          isTip
          bannerID="alarms-overlap"
          bannerIcon={IcoAlarmsSettings}
          bodyText={getString('alarms_home_page_overlapping_banner_text')}
          actionIconType="caret"
          onBannerPress={() => setIsExplained(true)}
        />
      )}
      <AlarmsOverlapModal
        isVisible={isExplained}
        onClose={close}
        onDismiss={() => {
          close();
          onDismiss();
        }}
      />
    </>
  );
}

interface AlarmsOverlapModalProps extends Pick<AlarmsOverlapBannerProps, 'onDismiss'> {
  isVisible: boolean;
  onClose: () => void;
}

function AlarmsOverlapModal({ isVisible, onClose, onDismiss }: AlarmsOverlapModalProps) {
  return (
    <RivuzeBottomSheetContent
      visible={isVisible}
      onCloseTouch={onClose}
      headline={getString('alarms_overlap_modal_title')}
      ctaButtonText={getString('confirmation_button_text')}
      ctaButtonOnPress={onClose}
      linkButtonText={getString('alarms_overlap_modal_dismiss')}
      linkButtonOnPress={onDismiss}
    >
      {getString('alarms_overlap_modal_text')}
    </RivuzeBottomSheetContent>
  );
}
