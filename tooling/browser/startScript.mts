import path from 'node:path';

import type { Rolldown } from 'vite';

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

/** The application takes its connection while it loads: nothing else may bring it along. */
function listStartModules(graph: Graph): Set<string> {
  const modules = modulesLoadedBy('frame/runApplication.ts', graph);
  const aroundFrame = modulesLoadedBy('index.html', graph, { orLater: true });
  for (const id of [...aroundFrame, ...modulesLoadedBy('application.html', graph)]) {
    modules.delete(id);
  }
  return modules;
}

/**
 * Puts what every start runs into one script, as it is on a phone. Left to itself the bundler cuts
 * it into dozens, and into more with each screen that shares a part of it.
 */
export function startScript(): Rolldown.CodeSplittingOptions {
  let modules: Set<string> | undefined;

  return {
    includeDependenciesRecursively: false,
    groups: [
      {
        debugName: 'start',
        name: (id, graph) => ((modules ??= listStartModules(graph)).has(id) ? 'start' : null),
      },
    ],
  };
}
