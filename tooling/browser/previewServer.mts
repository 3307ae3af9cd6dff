/*
 * Gives the settings to start the preview's Vite server from any working folder, and reduces a
 * running server to its address and a way to stop it.
 */
import path from 'node:path';

import type { InlineConfig, ViteDevServer } from 'vite';

import { projectRoot } from './resolution.mts';

export interface PreviewServer {
  /** The preview's address, such as "http://127.0.0.1:5173/". */
  url: string;
  close: () => Promise<void>;
}

export const previewConfig = {
  configFile: path.join(projectRoot, 'vite.config.mts'),
  logLevel: 'warn',
} satisfies InlineConfig;

export function toPreviewServer(
  server: Pick<ViteDevServer, 'resolvedUrls' | 'close'>,
): PreviewServer {
  // Vite leaves `resolvedUrls` null until the server listens.
  const url = server.resolvedUrls?.local[0];
  if (!url) throw new Error("The preview's server isn't listening.");
  return { url, close: () => server.close() };
}
