import { fromUint8Array } from 'js-base64';

import { simulatedCloud } from '#simulator/cloud';
import { takeStep } from '#simulator/steps';

import { sendRequest } from '../../bridge/sendRequest';

export interface Clip {
  duration: number;
  /** What the browser shows. A file on the phone has nothing to show, and only takes its time. */
  dataUrl?: string;
}

export interface Cue {
  from: number;
  to: number;
  text: string;
}

const USUAL_SECONDS = 6;
const WEBM_SIGNATURE = [0x1a, 0x45, 0xdf, 0xa3];

export const isStreamed = (uri: string) => /^https?:/.test(uri);

async function download(uri: string): Promise<Response> {
  const response = await sendRequest(
    uri,
    {},
    (request) => simulatedCloud.handle(request),
    takeStep,
  );
  if (!response.ok) throw new Error(`The host answered ${response.status}.`);
  return response;
}

/** A file on the phone lasts as long as its address says, like one of the host: `?seconds=90`. */
export async function loadClip(uri: string): Promise<Clip> {
  if (!isStreamed(uri)) {
    return { duration: Number(/[?&]seconds=([\d.]+)/.exec(uri)?.[1]) || USUAL_SECONDS };
  }

  const response = await download(uri);
  const bytes = new Uint8Array(await response.arrayBuffer());
  if (WEBM_SIGNATURE.some((byte, index) => bytes[index] !== byte)) {
    throw new Error('The file is no clip.');
  }
  return {
    duration: Number(response.headers.get('x-content-duration')) || USUAL_SECONDS,
    dataUrl: `data:video/webm;base64,${fromUint8Array(bytes)}`,
  };
}

const toSeconds = (time: string) =>
  time.split(':').reduce((sum, part) => sum * 60 + Number(part), 0);

export async function loadCaptions(uri: string): Promise<Cue[]> {
  const file = await (await download(uri)).text();
  return [...file.matchAll(/^([\d:.]+) --> ([\d:.]+).*\n((?:.+\n?)+)/gm)].map(
    ([, from = '', to = '', text = '']) => ({
      from: toSeconds(from),
      to: toSeconds(to),
      text: text.trim(),
    }),
  );
}
