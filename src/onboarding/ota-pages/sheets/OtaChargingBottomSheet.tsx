import { navigate } from '#core/navigation';
import { RivuzeBulletPointList } from '#ui/lists';
import { RivuzeButtonStacked } from '#ui/second-generation';
import { RivuzeBottomSheet } from '#ui/sheets';

import { getChargingRebootBottomSheet, useDeviceContentVariant } from '../deviceContent';
import { getString } from '../strings';
import { otaWorkflowAnalyticEventLogger } from '../telemetry';
import { SheetTitle } from './SheetTitle';

interface OtaChargingBottomSheetProps {
  visible: boolean;
  onCloseTouch: () => void;
}

export function OtaChargingBottomSheet({ visible, onCloseTouch }: OtaChargingBottomSheetProps) {
  const variant = useDeviceContentVariant();
  const title = getString('oobe_charging_bottom_sheet_title');

  function openHelp() {
    void otaWorkflowAnalyticEventLogger('oobe_ota_check_error_low_battery_help_button');
    // The sheet is closed, as it would cover the help page too.
    onCloseTouch();
    navigate('SettingsHelpPage');
  }

  const footer = (
    <RivuzeButtonStacked
      buttonProps={{
        style: 'primary',
        title: getString('oobe_charging_bottom_sheet_close_button'),
        onPress: onCloseTouch,
      }}
      linkProps={{ text: getString('oobe_charging_bottom_sheet_get_help_link'), onPress: openHelp }}
    />
  );

  return (
    <RivuzeBottomSheet
      visible={visible}
      onCloseTouch={onCloseTouch}
      accessibilityLabel={title}
      footer={footer}
    >
      <SheetTitle>{title}</SheetTitle>
      <RivuzeBulletPointList texts={getChargingRebootBottomSheet(variant)} />
    </RivuzeBottomSheet>
  );
}
