// Says on the launch page why nothing else has come. No module, and nothing new: it has to run
// where a module fails, and in any browser.

// From its sources the application is thousands of files. A browser remembers 250.
performance.setResourceTimingBufferSize(10000);

/** @param {unknown} reason */
function explainFailure(reason) {
  const place = document.querySelector('.launch [role=alert]');
  // What has drawn itself speaks for itself, and the first failure brings the others.
  if (!place || place.textContent || place.getClientRects().length === 0) return;

  // A browser names the module that was asked for, not the one further down that is broken.
  const missing = performance
    .getEntriesByType('resource')
    .filter((file) => 'responseStatus' in file && Number(file.responseStatus) >= 400)
    .map(({ name }) => `Not loaded: ${name}`);
  place.textContent = [`Orvel can't start. ${String(reason)}`, ...missing].join('\n');
}

addEventListener(
  'error',
  ({ error, message, target }) => {
    if (target instanceof HTMLScriptElement) explainFailure(`${target.src} didn't load.`);
    else if (message) explainFailure(error || message);
  },
  // A script that doesn't load tells nobody above it.
  true,
);
addEventListener('unhandledrejection', ({ reason }) => explainFailure(reason));
