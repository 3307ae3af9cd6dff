import { useState } from 'react';

import { RivuzeSmallImageButton } from '#ui/buttons';
import { IcoAdd } from '#ui/icons';

import { ScanOrManualModal } from '../../common/views';
import { vbcLocalization } from '../../strings';
import { openScan } from './openScan';

interface NewEntryButtonProps {
  /**
   * Whether weights can be entered by hand. Like the next value, this is undefined while it isn't
   * known.
   */
  mweFeatureEnabled: boolean | undefined;
  isTooYoung: boolean | undefined;
  enterWeight: () => void;
}

/** Offers a new scan or a weight by hand, as far as the person can have them. */
export function NewEntryButton(props: NewEntryButtonProps) {
  const { mweFeatureEnabled, isTooYoung, enterWeight } = props;
  const [isAsked, setIsAsked] = useState(false);
  const close = () => setIsAsked(false);
  if (isTooYoung && !mweFeatureEnabled) return null;

  const choose = mweFeatureEnabled ? () => setIsAsked(true) : openScan;

  return (
    <>
      <RivuzeSmallImageButton
        imageSource={IcoAdd}
        accessibilityLabel={vbcLocalization(
          isTooYoung ? 'vbc_manual_entry_new' : 'vbc_body_scan_new',
        )}
        disabled={mweFeatureEnabled === undefined || isTooYoung === undefined}
        onPress={isTooYoung ? enterWeight : choose}
      />
      <ScanOrManualModal
        visible={isAsked}
        onCloseTouch={close}
        onPressScan={() => {
          close();
          openScan();
        }}
        onPressManual={() => {
          close();
          enterWeight();
        }}
      />
    </>
  );
}
