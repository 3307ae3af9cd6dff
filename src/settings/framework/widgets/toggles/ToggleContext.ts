import { createContext } from 'react';

import type { StoreNocturoSettingsAction } from './ToggleAction';

/** What a page gives the toggles in its slots. */
export interface ToggleHandlers {
  /** Whether the change may happen. On a page without it, no toggle moves. */
  beforeValueChange?: (isOn: boolean) => boolean | Promise<boolean>;
  /** If it fails, the toggle moves back. */
  storeNocturoSettings?: (action: StoreNocturoSettingsAction) => void | Promise<unknown>;
}

export const ToggleContext = createContext<ToggleHandlers>({});
