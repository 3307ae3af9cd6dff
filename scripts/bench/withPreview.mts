import { rm } from 'node:fs/promises';
import { relative } from 'node:path';

import type { InlineConfig, Plugin } from 'vite';

import { buildPreview, servePreview } from '../../tooling/browser/builtPreview.mts';
import { projectRoot } from '../../tooling/browser/resolution.mts';

export interface RunningPreview {
  url: string;
  /** For the path of each built script, the project's files that went into it. */
  modulesByScript: Map<string, string[]>;
}

/** Builds and serves the preview for as long as it is used. */
export async function withPreview<Result>(
  changes: InlineConfig,
  work: (preview: RunningPreview) => Promise<Result>,
): Promise<Result> {
  const modulesByScript = new Map<string, string[]>();
  const listModules: Plugin = {
    name: 'list-modules',
    generateBundle(_options, bundle) {
      for (const file of Object.values(bundle)) {
        if (file.type !== 'chunk') continue;
        const modules = file.moduleIds.map((id) => relative(projectRoot, id));
        modulesByScript.set(`/${file.fileName}`, modules);
      }
    },
  };

  const folder = await buildPreview({ ...changes, plugins: [changes.plugins, listModules] });
  const server = await servePreview(folder);
  try {
    return await work({ url: server.url, modulesByScript });
  } finally {
    await server.close();
    await rm(folder, { recursive: true });
  }
}
