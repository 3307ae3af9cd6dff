import type { ReactNode } from 'react';

import { alarmLocalization } from '#bedside/strings';
import { isAndroid } from '#native';
import { RivuzeDefaultButton } from '#ui/second-generation';
import { RivuzeBottomSheet } from '#ui/sheets';

interface PickerSheetProps {
  isOpen: boolean;
  onClose: () => void;
  title: string;
  /** The system's picker. */
  children: ReactNode;
}

/** Closes the picker after a choice on Android. Wheels stay until their sheet is closed. */
export function closeDialog(close: () => void): void {
  if (isAndroid()) close();
}

/** Wraps a system picker. On Android, it's a dialog itself. Elsewhere its wheels need a sheet. */
export function PickerSheet({ isOpen, onClose, title, children }: PickerSheetProps) {
  if (isAndroid()) return isOpen && children;

  return (
    <RivuzeBottomSheet
      visible={isOpen}
      onCloseTouch={onClose}
      title={title}
      footer={
        <RivuzeDefaultButton
          title={alarmLocalization.getString('confirmation_button_text')}
          onPress={onClose}
        />
      }
    >
      {children}
    </RivuzeBottomSheet>
  );
}
