import { act } from '@testing-library/react';

import { seeHome } from './seeHome';

/** Waits for home and opens any page, in the application that `startApplication` has started. */
export async function openPage(name: string, params?: object): Promise<void> {
  await seeHome();
  // This import gives the present run's function.
  const { navigateByName } = await import('#core/navigation');
  act(() => navigateByName(name, params));
}
