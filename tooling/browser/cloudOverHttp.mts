/*
 * Bridges Node's HTTP objects and the web-standard `Request` and `Response` that the simulator
 * works with. Each request is converted, handled and written back in turn, and a failure on the
 * way becomes a 502. The simulator is loaded at the first request, and later ones share it.
 */
import type { IncomingMessage, ServerResponse } from 'node:http';
import path from 'node:path';
import { buffer } from 'node:stream/consumers';

import { type Connect, type Plugin, runnerImport } from 'vite';

import { projectRoot } from './resolution.mts';

type CloudFace = typeof import('#simulator/cloud');

async function loadCloud(): Promise<CloudFace> {
  const { module } = await runnerImport<CloudFace>(
    path.join(projectRoot, 'simulator/cloud/index.ts'),
  );
  return module;
}

async function toRequest(incoming: IncomingMessage): Promise<Request> {
  const { method = 'GET', url = '/', headersDistinct } = incoming;
  const headers = Object.entries(headersDistinct).flatMap(([name, values = []]) =>
    values.map((value): [string, string] => [name, value]),
  );
  const hasBody = method !== 'GET' && method !== 'HEAD';
  // The `Request` constructor throws when a GET or HEAD has a body, so those get null.
  const body = hasBody ? new Uint8Array(await buffer(incoming)) : null;
  return new Request(`https://${url.slice(1)}`, { method, headers, body });
}

async function send(response: Response, outgoing: ServerResponse) {
  const body = Buffer.from(await response.arrayBuffer());
  outgoing.writeHead(response.status, [...response.headers].flat()).end(body);
}

/**
 * Answers `/cloud/<host>/<path>` as the simulated services answer `https://<host>/<path>`: for
 * pictures, clips and a phone build. These services live in the server, with a memory of their
 * own: what the panel tells those in the page doesn't reach them.
 */
export function cloudOverHttp(): Plugin {
  let cloud: Promise<CloudFace> | undefined;

  async function answer(incoming: IncomingMessage, outgoing: ServerResponse) {
    try {
      // Keeps the promise, not the loaded module, so requests that arrive during the load wait for
      // the same one.
      const { simulatedCloud } = await (cloud ??= loadCloud());
      await send(await simulatedCloud.handle(await toRequest(incoming)), outgoing);
    } catch (error) {
      outgoing.writeHead(502, { 'Content-Type': 'text/plain' }).end(String(error));
    }
  }

  function join({ middlewares }: { middlewares: Connect.Server }) {
    middlewares.use('/cloud', (incoming, outgoing) => void answer(incoming, outgoing));
  }

  return { name: 'cloud-over-http', configureServer: join, configurePreviewServer: join };
}
