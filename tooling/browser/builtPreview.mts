import { mkdir, mkdtemp } from 'node:fs/promises';
import path from 'node:path';

import { build, type InlineConfig, mergeConfig, preview } from 'vite';

import { type PreviewServer, previewConfig, toPreviewServer } from './previewServer.mts';
import { projectRoot } from './resolution.mts';

/**
 * Builds the preview as for a release, and returns the folder, which the caller removes. Each
 * build has its own, as several people build at once.
 */
export async function buildPreview(changes: InlineConfig = {}): Promise<string> {
  const parent = path.join(projectRoot, 'build');
  await mkdir(parent, { recursive: true });
  const outDir = await mkdtemp(path.join(parent, 'preview-'));

  await build(mergeConfig({ ...previewConfig, build: { outDir } }, changes));
  return outDir;
}

/** Serves a built preview, and the simulated services, on a free port. */
export async function servePreview(folder: string): Promise<PreviewServer> {
  return toPreviewServer(
    await preview({ ...previewConfig, build: { outDir: folder }, preview: { port: 0 } }),
  );
}
