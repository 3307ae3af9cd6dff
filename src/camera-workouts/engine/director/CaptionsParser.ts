import { decode } from 'js-base64';

import type { BaseServices, Caption, CaptionsParser } from '#camera-workouts/base';
import { readFile } from '#native/files';
import { describeError, fetchWithTimeoutAndRetry, filterMap } from '#platform/utilities';

const TIMES = /(?:(\d+):)?(\d\d):(\d\d\.\d{3})[ \t]+-->[ \t]+(?:(\d+):)?(\d\d):(\d\d\.\d{3})/;
const ENTITIES: Readonly<Record<string, string>> = {
  '&lt;': '<',
  '&gt;': '>',
  '&nbsp;': ' ',
  '&amp;': '&',
};

const toSeconds = (hours = '0', minutes = '0', seconds = '0') =>
  Number(hours) * 3600 + Number(minutes) * 60 + Number(seconds);

/** Removes the tags, which contain the speaker and the style. */
const toPlainText = (text: string) =>
  text.replaceAll(/<[^>]*>/g, '').replaceAll(/&\w+;/g, (entity) => ENTITIES[entity] ?? entity);

function parseCaption(block: string): Caption | null {
  const lines = block.split('\n');
  const timing = lines.findIndex((line) => TIMES.test(line));
  const times = TIMES.exec(lines[timing] ?? '');
  if (!times) return null;
  return {
    startsAt: toSeconds(times[1], times[2], times[3]),
    endsAt: toSeconds(times[4], times[5], times[6]),
    text: toPlainText(lines.slice(timing + 1).join('\n')).trim(),
  };
}

function parseCaptions(file: string): readonly Caption[] {
  const text = file.replace(/^\uFEFF/, '').replaceAll(/\r\n?/g, '\n');
  if (!text.startsWith('WEBVTT')) throw new Error('This is no WebVTT file.');
  return filterMap(text.split(/\n{2,}/), parseCaption);
}

/** Reads captions from an address, or from a file on the phone. */
async function readCaptions(url: string): Promise<string> {
  if (url.startsWith('http')) return (await fetchWithTimeoutAndRetry({ url })).text();
  return decode(await readFile(url.replace(/^file:\/\//, '')));
}

/**
 * Reads captions. If they can't be loaded, the clip plays without them, and they are requested
 * again the next time.
 */
export function createCaptionsParser({ logger }: Pick<BaseServices, 'logger'>): CaptionsParser {
  const known = new Map<string, readonly Caption[]>();

  return {
    async fetchAndParseCaptions(url, mediaId) {
      try {
        const captions = known.get(mediaId) ?? parseCaptions(await readCaptions(url));
        known.set(mediaId, captions);
        return captions;
      } catch (error) {
        logger.error(`The captions of ${mediaId} can't be had: ${describeError(error)}`);
        return [];
      }
    },
    findSubtitlesForTimestamp: (position, captions) =>
      captions
        .filter(({ startsAt, endsAt }) => startsAt <= position && position < endsAt)
        .map(({ text }) => text)
        .join('\n'),
  };
}
