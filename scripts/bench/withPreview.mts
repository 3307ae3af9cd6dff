import { rm } from 'node:fs/promises';

import type { InlineConfig } from 'vite';

import { buildPreview, servePreview } from '../../tooling/browser/builtPreview.mts';
import type { PreviewServer } from '../../tooling/browser/previewServer.mts';

export type RunningPreview = Pick<PreviewServer, 'url'>;

/** Builds and serves the preview for as long as it is used. */
export async function withPreview<Result>(
  changes: InlineConfig,
  work: (preview: RunningPreview) => Promise<Result>,
): Promise<Result> {
  const folder = await buildPreview(changes);
  const server = await servePreview(folder);
  try {
    return await work(server);
  } finally {
    await server.close();
    await rm(folder, { recursive: true });
  }
}
