import { RivuzeBottomSheetContent } from '#ui/sheets';

import { vbmL10n, type VbmStringKey } from '../../strings';
import type { ScheduleGate } from './useScheduleGate';

interface BlockedSheetProps {
  visible: boolean;
  onCloseTouch: () => void;
  onPressButton: () => void;
}

interface ToneGenericBottomSheetProps extends BlockedSheetProps {
  title: string;
  bodyText: string;
  buttonText: string;
}

/** A sheet with one message and a button. */
function ToneGenericBottomSheet({
  title,
  bodyText,
  buttonText,
  onPressButton,
  ...sheet
}: ToneGenericBottomSheetProps) {
  return (
    <RivuzeBottomSheetContent
      {...sheet}
      headline={title}
      ctaButtonText={buttonText}
      ctaButtonOnPress={onPressButton}
      ctaButtonTestId="tone-generic-bottom-sheet-button"
    >
      {bodyText}
    </RivuzeBottomSheetContent>
  );
}

const createSheet = (title: VbmStringKey, body: VbmStringKey, button: VbmStringKey) =>
  function BlockedSheet(props: BlockedSheetProps) {
    return (
      <ToneGenericBottomSheet
        {...props}
        title={vbmL10n.getString(title)}
        bodyText={vbmL10n.getString(body)}
        buttonText={vbmL10n.getString(button)}
      />
    );
  };

const ConnectYourBandBottomSheet = createSheet(
  'schedule_settings_connect_your_band_title',
  'schedule_settings_connect_your_band_body',
  'schedule_settings_connect_your_band_cta',
);
const UpdateFirmwareBottomSheet = createSheet(
  'schedule_settings_update_firmware_title',
  'schedule_settings_update_firmware_body',
  'schedule_settings_update_firmware_cta',
);
export const UndefinedScheduleTimeBottomSheet = createSheet(
  'schedule_empty_title',
  'schedule_empty_body',
  'schedule_empty_cta',
);

interface ScheduleObstacleSheetsProps {
  gate: Pick<ScheduleGate, 'obstacle' | 'dismiss'>;
}

/** Tells why the band can't take a schedule now. */
export function ScheduleObstacleSheets({ gate }: ScheduleObstacleSheetsProps) {
  const answers = { onCloseTouch: gate.dismiss, onPressButton: gate.dismiss };
  return (
    <>
      <ConnectYourBandBottomSheet {...answers} visible={gate.obstacle === 'not connected'} />
      <UpdateFirmwareBottomSheet {...answers} visible={gate.obstacle === 'old firmware'} />
    </>
  );
}
