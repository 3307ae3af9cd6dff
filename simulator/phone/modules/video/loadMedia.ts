import { fromUint8Array } from 'js-base64';

import { findClip } from '#simulator/cloud';

import { requestAsPhone } from '../../bridge/phoneRequests';
import { DOCUMENTS, fileAt } from '../files/fileStore';

export interface Clip {
  duration: number;
  /**
   * The film or picture that the browser shows. A packaged clip has none, and only takes its time.
   */
  dataUrl?: string;
}

export interface Cue {
  from: number;
  to: number;
  text: string;
}

const PACKAGED_SECONDS = 6;

export const isStreamed = (uri: string) => /^https?:/.test(uri);

async function download(uri: string): Promise<Response> {
  const response = await requestAsPhone(uri);
  if (!response.ok) throw new Error(`The host answered ${response.status}.`);
  return response;
}

async function streamClip(uri: string): Promise<Clip> {
  const response = await download(uri);
  const type = response.headers.get('content-type');
  const bytes = new Uint8Array(await response.arrayBuffer());
  const isWhole = bytes.length === Number(response.headers.get('content-length'));
  if (!isWhole) throw new Error('The file is no clip.');
  return {
    duration: Number(response.headers.get('x-content-duration')),
    dataUrl: `data:${type};base64,${fromUint8Array(bytes)}`,
  };
}

/**
 * Opens a stored film. Only its name is stored here, by which the media host knows its length and
 * look.
 */
function openStoredClip(path: string): Clip {
  const { shows = path.slice(path.lastIndexOf('/') + 1) } = fileAt(path);
  const { seconds, type, content } = findClip(shows);
  return { duration: seconds, dataUrl: `data:${type};base64,${content}` };
}

export async function loadClip(uri: string): Promise<Clip> {
  if (isStreamed(uri)) return streamClip(uri);

  const path = uri.replace(/^file:\/\//, '');
  return path.startsWith(`${DOCUMENTS}/`) ? openStoredClip(path) : { duration: PACKAGED_SECONDS };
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
