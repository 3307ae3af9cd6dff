import { useState } from 'react';

import { RivuzeSmallImageButton } from '#ui/buttons';
import { IcoAdd } from '#ui/icons';

import { ScanOrManualModal } from '../../common/views';
import WeightPickerModal from '../../onboarding/checks/WeightPickerModal';
import { vbcLocalization } from '../../strings';
import { openScan } from './openScan';

interface NewEntryButtonProps {
  /** Undefined while it isn't known. */
  mweFeatureEnabled: boolean | undefined;
}

/** A new scan, or a weight by hand for who can enter one. */
export function NewEntryButton({ mweFeatureEnabled }: NewEntryButtonProps) {
  const [sheet, setSheet] = useState<'choice' | 'weight'>();
  const close = () => setSheet(undefined);

  return (
    <>
      <RivuzeSmallImageButton
        imageSource={IcoAdd}
        accessibilityLabel={vbcLocalization('vbc_body_scan_new')}
        disabled={mweFeatureEnabled === undefined}
        onPress={mweFeatureEnabled ? () => setSheet('choice') : openScan}
      />
      <ScanOrManualModal
        visible={sheet === 'choice'}
        onCloseTouch={close}
        onPressScan={() => {
          close();
          openScan();
        }}
        onPressManual={() => setSheet('weight')}
      />
      <WeightPickerModal
        isPfpIntegration={false}
        visible={sheet === 'weight'}
        onCloseTouch={close}
        onDone={close}
      />
    </>
  );
}
