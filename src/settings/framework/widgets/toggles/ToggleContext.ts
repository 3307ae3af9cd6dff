import { createContext } from 'react';

import type { StoreNocturoSettingsAction } from './ToggleAction';

/** Functions that a page provides for the toggles in its slots. */
export interface ToggleHandlers {
  /**
   * Called before a change. Returns whether it's allowed. If the page doesn't provide this, toggles
   * can't change.
   */
  beforeValueChange?: (isOn: boolean) => boolean | Promise<boolean>;
  /** Stores the settings. If it fails, the toggle moves back. */
  storeNocturoSettings?: (action: StoreNocturoSettingsAction) => void | Promise<unknown>;
}

export const ToggleContext = createContext<ToggleHandlers>({});
