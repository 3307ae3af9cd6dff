import { useEffect } from 'react';
import { vi } from 'vitest';

import { launch, runApplication } from './launch';

const FEED_SCREEN = '../../src/home/FeedScreen';

async function createEmptyHome() {
  const { noteFirstFigures } = await import('#core/lifecycle');
  function EmptyHome() {
    useEffect(() => noteFirstFigures(), []);
    return null;
  }
  return { default: EmptyHome };
}

/**
 * Like `startApplication`, for tests of other pages. The tab "Home" stays empty, which halves the
 * time. Only what home's header and cards show and ask for is missing. A restart has them again.
 */
export async function startOnEmptyHome() {
  const application = await launch(async () => {
    const { loadAhead } = await import('#core/manifest');
    const { HomePage } = await import('#home');
    vi.doMock(FEED_SCREEN, createEmptyHome);
    await loadAhead(HomePage);
    vi.doUnmock(FEED_SCREEN);
    return import('#app');
  });
  return runApplication(application);
}
