import type { Page } from 'playwright-core';

function leavesThisMachine(url: string): boolean {
  const { protocol, hostname } = new URL(url);
  return /^(http|ws)s?:$/.test(protocol) && hostname !== '127.0.0.1';
}

/** Rejects at the first problem that no journey may have. Logged errors are only passed on. */
export function watchForProblems(page: Page): Promise<never> {
  page.on('console', (message) => {
    // The web view's frame refuses every script, including those of the journeys.
    if (message.text().startsWith("Blocked script execution in 'about:srcdoc'")) return;
    if (message.type() === 'error') console.error(`The page logged: ${message.text()}`);
  });

  return new Promise((_, reject) => {
    function checkAddress(url: string) {
      if (leavesThisMachine(url)) reject(new Error(`A request left this machine: ${url}`));
    }

    page.on('request', (request) => checkAddress(request.url()));
    page.on('websocket', (socket) => checkAddress(socket.url()));
    page.on('pageerror', (error) => {
      reject(new Error(`Uncaught in the page: ${error.stack || error.message}`));
    });
  });
}
