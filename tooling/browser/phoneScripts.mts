import path from 'node:path';

import type { Plugin, Rolldown } from 'vite';

import { projectRoot } from './resolution.mts';

type Graph = Pick<Rolldown.PluginContext, 'getModuleInfo'>;

function modulesLoadedBy(entry: string, graph: Graph, { orLater = false } = {}): Set<string> {
  const modules = new Set([path.join(projectRoot, 'simulator/preview', entry)]);
  for (const module of modules) {
    const { importedIds = [], dynamicallyImportedIds = [] } = graph.getModuleInfo(module) ?? {};
    for (const id of [...importedIds, ...(orLater ? dynamicallyImportedIds : [])]) modules.add(id);
  }
  return modules;
}

type Script = 'start' | 'later' | 'shared';

/**
 * Assigns each module to a script. Modules that only the page around the frame uses, and those that
 * hand the phone over, are in none.
 */
function assignModules(graph: Graph): Map<string, Script> {
  const scripts = new Map<string, Script>();
  for (const id of modulesLoadedBy('application.html', graph, { orLater: true })) {
    scripts.set(id, 'later');
  }
  for (const id of modulesLoadedBy('frame/runApplication.ts', graph)) scripts.set(id, 'start');

  for (const id of modulesLoadedBy('index.html', graph, { orLater: true })) {
    if (scripts.has(id)) scripts.set(id, 'shared');
  }
  // The application connects to the phone while it loads, so no other page may load these modules.
  for (const id of modulesLoadedBy('application.html', graph)) scripts.delete(id);
  return scripts;
}

/**
 * Two scripts for the application, as a phone has one: what every start runs, and the rest, of which
 * a module runs when it's first imported. A third holds what the page around the frame uses too. Left
 * to itself the bundler cuts it into hundreds, and into more with each screen that shares a part of it.
 */
export function phoneScripts() {
  let scripts: ReturnType<typeof assignModules> | undefined;

  return {
    strictExecutionOrder: true,
    codeSplitting: {
      includeDependenciesRecursively: false,
      groups: [
        {
          debugName: 'application',
          name: (id, graph) => (scripts ??= assignModules(graph)).get(id) ?? null,
        },
      ],
    },
  } satisfies Rolldown.OutputOptions;
}

const IMPORT_OF_LATER = /import\((["'`])\.\/later-[^"'`]+\1\)/g;

/**
 * Makes an `import()` finish at once after the second script has loaded, as on a phone. A browser
 * would queue it.
 */
export function importsAtOnce(): Plugin {
  return {
    name: 'imports-at-once',
    renderChunk: (code) =>
      code.replace(IMPORT_OF_LATER, (whole) => `(globalThis.laterScript ??= ${whole})`),
  };
}
