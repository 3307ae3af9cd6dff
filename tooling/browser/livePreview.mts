import { createServer, type ServerOptions } from 'vite';

import { type PreviewServer, previewConfig, toPreviewServer } from './previewServer.mts';

/** Serves the preview straight from its sources, on a free port unless one is given. */
export async function serveLivePreview(options: ServerOptions = {}): Promise<PreviewServer> {
  const server = await createServer({ ...previewConfig, server: { port: 0, ...options } });
  return toPreviewServer(await server.listen());
}
