import type { ReactNode } from 'react';

import { RivuzeSecondaryButton } from '#ui/second-generation';
import { RivuzeBaseModal } from '#ui/sheets';

interface DeveloperSheetProps {
  visible: boolean;
  label: string;
  onClose: () => void;
  closeTestID?: string;
  children: ReactNode;
}

/** A sheet that scrolls, and rotates with the phone. */
export const DeveloperSheet = (props: DeveloperSheetProps) => (
  <RivuzeBaseModal
    type="overflow"
    visible={props.visible}
    accessibilityLabel={props.label}
    onCloseTouch={props.onClose}
  >
    {props.children}
    <RivuzeSecondaryButton
      title="Close"
      testID={props.closeTestID ?? 'Close'}
      onPress={props.onClose}
    />
  </RivuzeBaseModal>
);
