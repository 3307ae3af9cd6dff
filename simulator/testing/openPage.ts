import { act } from '@testing-library/react';

import { seeHome } from './seeHome';

/** In the application that `startApplication` has started: waits for home, and opens any page. */
export async function openPage(name: string, params?: object): Promise<void> {
  await seeHome();
  // That of the present run.
  const { navigateByName } = await import('#core/navigation');
  act(() => navigateByName(name, params));
}
