/*
 * Toggles content below a button, with the open state held here and a callback handed to the
 * content for closing itself.
 */
import { useState, type ReactNode } from 'react';

import { RivuzeButtonTextTransparent } from '#ui/buttons';

interface DebugExpandableButtonProps {
  buttonTitle: string;
  testID: string;
  /** Content below the button while it's open. */
  children: (close: () => void) => ReactNode;
}

export function DebugExpandableButton({
  buttonTitle,
  testID,
  children,
}: DebugExpandableButtonProps) {
  // Closed content is unmounted, so its own state starts afresh at the next opening.
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <RivuzeButtonTextTransparent
        testID={testID}
        title={`${buttonTitle} ${isOpen ? '[+]' : '[-]'}`}
        onPress={() => setIsOpen(!isOpen)}
      />
      {isOpen && children(() => setIsOpen(false))}
    </>
  );
}
