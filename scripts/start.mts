// npm start [-- --port 5174]: shows the application in the browser, on the simulated phone.

import { parseArgs } from 'node:util';

import { serveLivePreview } from '../tooling/browser/livePreview.mts';
import { exitWith } from './shared/exitWith.mts';

const USUAL_PORT = '5173';
const HIGHEST_PORT = 65_535;

function readPort(): number {
  const { values } = parseArgs({ options: { port: { type: 'string' } } });
  const text = values.port ?? (process.env.PORT || USUAL_PORT);
  const port = Number(text);
  if (/^\d+$/.test(text) && port <= HIGHEST_PORT) return port;
  throw new Error(`"${text}" is no port. Take a whole number up to ${HIGHEST_PORT}.`);
}

async function serve(port: number) {
  try {
    return await serveLivePreview({ port });
  } catch (error) {
    if (!String(error).includes('already in use')) throw error;
    throw new Error(
      `Port ${port} is taken by another program, perhaps a preview that is still running.\n` +
        `Stop that one, or take another port: npm start -- --port ${port + 1}`,
      { cause: error },
    );
  }
}

try {
  const { url } = await serve(readPort());
  console.log(`The application is running on a simulated phone. Open ${url}`);
  console.log('Begin there with "Set up, on an afternoon". Ctrl+C here stops it.');
} catch (error) {
  exitWith(error instanceof Error ? error.message : String(error));
}
