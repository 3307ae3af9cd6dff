import {
  type ComponentType,
  createContext,
  type PropsWithChildren,
  useCallback,
  useState,
} from 'react';

import { RivuzeBottomSheet } from '#ui/sheets';

import { sleepLocalization, type SleepStringKey } from '../../../strings';

export interface Help {
  linkLoc: SleepStringKey;
  /** What the sheet holds. */
  Content: ComponentType<{ onClose: () => void }>;
}

export const OpenHelpContext = createContext<(help: Help) => void>(() => {});

/**
 * Holds the help sheet of the message inside. A sync can remove the message while somebody follows
 * the help, and the sheet stays.
 */
export function NightHelp({ children }: PropsWithChildren) {
  const [help, setHelp] = useState<Help>();
  const [isVisible, setIsVisible] = useState(false);

  const open = useCallback((wanted: Help) => {
    setHelp(wanted);
    setIsVisible(true);
  }, []);
  const close = () => setIsVisible(false);

  return (
    <OpenHelpContext value={open}>
      {children}
      {help && (
        <RivuzeBottomSheet
          testID="bottom-sheet"
          visible={isVisible}
          accessibilityLabel={sleepLocalization.getString(help.linkLoc)}
          onCloseTouch={close}
        >
          <help.Content onClose={close} />
        </RivuzeBottomSheet>
      )}
    </OpenHelpContext>
  );
}
