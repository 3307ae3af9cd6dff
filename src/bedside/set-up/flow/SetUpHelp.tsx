import { useState } from 'react';

import { getHelpPageAddress } from '#bedside/device';
import { bedsideLocalization } from '#bedside/strings';
import { navigate } from '#core/navigation';
import { RivuzeNumberedList } from '#ui/lists';
import { RivuzeLinkButton } from '#ui/second-generation';
import { RivuzeBottomSheetContent } from '#ui/sheets';

const { getString } = bedsideLocalization;

interface SetUpHelpProps {
  subject: 'setUp' | 'wifi';
  linkText: string;
  linkTestID: string;
  title: string;
  steps: readonly string[];
  /** Called when the help is opened, for metrics. */
  onOpen: () => void;
}

/** A link to the first things to try, which lead to the help page. */
export function SetUpHelp({ subject, linkText, linkTestID, title, steps, onOpen }: SetUpHelpProps) {
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);

  function open() {
    onOpen();
    setIsOpen(true);
  }

  function openHelpPage() {
    close();
    navigate('SettingsHelpPage', { customPallikUrl: getHelpPageAddress(subject) });
  }

  return (
    <>
      <RivuzeLinkButton text={linkText} testID={linkTestID} onPress={open} />
      <RivuzeBottomSheetContent
        visible={isOpen}
        onCloseTouch={close}
        headline={title}
        ctaButtonText={getString('error_bottom_sheet_button_text')}
        ctaButtonOnPress={close}
        linkButtonText={getString('oobe_button_more_help')}
        linkButtonOnPress={openHelpPage}
      >
        <RivuzeNumberedList texts={steps} />
      </RivuzeBottomSheetContent>
    </>
  );
}
