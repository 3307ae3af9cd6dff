import { setTimeout as pause } from 'node:timers/promises';

import type { Page, Request } from 'playwright-core';

const REST = { quietMs: 250, limitMs: 3000 };
const MOST_ROUNDS = 20;

/** Runs in a window, and waits until nothing there moves any more, or for the limit. */
async function comeToRest({ quietMs, limitMs }: typeof REST) {
  await new Promise((resolve) => {
    setTimeout(resolve, limitMs);
    let quiet = setTimeout(resolve, quietMs);
    const observer = new MutationObserver(() => {
      clearTimeout(quiet);
      quiet = setTimeout(resolve, quietMs);
    });
    observer.observe(document, { subtree: true, childList: true, attributes: true });
    setTimeout(() => observer.disconnect(), limitMs);
  });
  await document.fonts.ready;
}

/** The returned function waits until the page has stopped moving and loading its screens. */
export function watchForRest(page: Page): () => Promise<void> {
  const loading = new Set<Request>();
  page.on('request', (request) => request.resourceType() === 'script' && loading.add(request));
  page.on('requestfinished', (request) => loading.delete(request));
  page.on('requestfailed', (request) => loading.delete(request));

  return async () => {
    for (let round = 0; round < MOST_ROUNDS; round += 1) {
      const wasLoading = loading.size > 0;
      // A web view's page runs no scripts, so no timer would ever end the wait there.
      const frames = page.frames().filter((frame) => frame.url() !== 'about:srcdoc');
      // A frame may disappear meanwhile, as when the application is killed.
      await Promise.race([
        Promise.allSettled(frames.map((frame) => frame.evaluate(comeToRest, REST))),
        // In the background the application's window has no timers.
        pause(2 * REST.limitMs),
      ]);
      if (!wasLoading && loading.size === 0) return;
    }
  };
}
