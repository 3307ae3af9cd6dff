/*
 * Finds the share of the application's own modules that run before the first screen. A plugin
 * collects the modules in a set and adds a counter to each, and the page's final count is divided
 * by the size of the set: 300 of 1,200 gives 0.25.
 */
import { relative } from 'node:path';

import type { Plugin } from 'vite';

import { projectRoot } from '../../../tooling/browser/resolution.mts';
import type { Measurement } from '../Measurement.mts';
import { startToFirstScreen } from '../startToFirstScreen.mts';
import { withPreview } from '../withPreview.mts';

/**
 * Makes each module report that it was run, because a script holds many modules and each runs only
 * when it's needed.
 */
function countModulesRun(modules: Set<string>): Plugin {
  return {
    name: 'count-modules-run',
    transform(code, id) {
      // Libraries and tooling lie outside `src/` and are neither counted nor changed.
      if (!relative(projectRoot, id).startsWith('src/')) return undefined;
      modules.add(id);
      return {
        code: `${code}\nglobalThis.modulesRun = (globalThis.modulesRun ?? 0) + 1;`,
        map: null,
      };
    },
  };
}

export const measureModulesAtStart: Measurement = async ({ browser }) => {
  const all = new Set<string>();
  const { modulesRun } = await withPreview({ plugins: [countModulesRun(all)] }, ({ url }) =>
    startToFirstScreen(browser, url),
  );

  return [
    {
      name: "the application's modules run before the first screen",
      value: `${(modulesRun / all.size).toFixed(2)} (${modulesRun} / ${all.size})`,
    },
  ];
};
