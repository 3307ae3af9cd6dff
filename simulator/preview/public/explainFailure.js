// Tells on the launch page why nothing else has loaded. It uses neither modules nor new syntax,
// because it has to run in any browser, even where a module fails.

// From its sources the application is thousands of files. A browser remembers 250.
performance.setResourceTimingBufferSize(10000);

/** @param {unknown} reason */
function explainFailure(reason) {
  const place = document.querySelector('.launch [role=alert]');
  // Pages that have drawn something explain themselves, and only the first failure matters.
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
  // The event is captured, because a script's loading error doesn't bubble.
  true,
);
addEventListener('unhandledrejection', ({ reason }) => explainFailure(reason));
