/*
 * Answers requests for pictures, clips and captions with content that is drawn or looked up for
 * that request. Those three routes first send the file name through `lookUp`, which plays out a
 * mishap or hands back the bare name, and choose the content after that. What can't be served is
 * thrown as a `Refusal` with its status. The addresses in `settings` are on this same host, so
 * they lead back to these routes.
 */
import { toUint8Array } from 'js-base64';

import { Refusal } from '../../serving/answers';
import type { Service } from '../../serving/Service';
import { drawPicture, findClip } from './findClip';
import { drawFood } from './food/drawFood';
import { MEDIA_HOST, mediaAddresses } from './mediaAddresses';
import { readTrainer } from './subjects/trainer';

const SLOW_MS = 3000;

const SUNRISE_CAPTIONS = `WEBVTT

00:00.000 --> 00:03.000
The sun comes up over the hills.

00:03.000 --> 00:06.000
Take a slow, deep breath.
`;

/** Captions that last as long as a trainer's longest clip. */
const captionsOf = (said: string) => `WEBVTT

00:00.000 --> 00:04.000
${said}
`;

const notFound = () => new Refusal(404, 'There is no such file.');

/** The file's name without length and ending, after what that name stands for has happened. */
async function lookUp(file = ''): Promise<string> {
  // Takes off the ending and, if there is one, the length before it. "shore-20s.mp4" becomes
  // "shore", but "activity-yoga-3.svg" keeps its 3, because no "s" follows the number.
  const name = file.replace(/(-[\d.]+s)?\.\w+$/, '');
  if (name === 'missing') throw notFound();
  if (name === 'slow') await new Promise((resolve) => setTimeout(resolve, SLOW_MS));
  return name;
}

function readMeasure({ url }: Request, key: string, usual: number): number {
  // Only an absent key gets `usual`. An empty `?ratio=` becomes 0 and is refused like NaN,
  // Infinity and negative numbers, since `drawCanvas` divides by the ratio.
  const measure = Number(new URL(url).searchParams.get(key) ?? usual);
  if (measure > 0 && Number.isFinite(measure)) return measure;
  throw new Refusal(400, `"${key}" must be a number above 0.`);
}

/** Pictures, clips and captions. `mediaAddresses` tells what there is. */
export const mediaHost = {
  host: MEDIA_HOST,
  settings: {
    nutritionPictureHost: MEDIA_HOST,
    // These are the samples of the developer pages.
    sleepExamplePicture: mediaAddresses.picture('sleep-content'),
    sleepExampleSound: mediaAddresses.clip('shore', 20),
    sleepExampleVideo: mediaAddresses.clip('moonrise', 20),
    homeFeedExamplePicture: mediaAddresses.picture('mind-yoga'),
    mireoExamplePicture: mediaAddresses.picture('example', 1),
    mireoFitnessPrimerPicture: mediaAddresses.picture('mind-primer', 0.5),
    mireoWelcomePrimerPicture: mediaAddresses.picture('sleep-primer', 0.5),
  },
  routes: {
    'GET /pictures/:file': async (request, { file }) => {
      const name = await lookUp(file);
      const picture = drawPicture(name, readMeasure(request, 'ratio', 16 / 9));
      return new Response(name === 'broken' ? picture.slice(0, 150) : picture, {
        headers: { 'content-type': 'image/svg+xml' },
      });
    },

    // The application knows these pictures by their file names.
    'GET /images/G/01/:folder/:file': (_, { file = '' }) => {
      // Takes the name with its ending and does not go through `lookUp`, so mishaps are not played
      // out here. The folder plays no part.
      const picture = drawFood(file);
      if (!picture) throw notFound();
      return new Response(picture, { headers: { 'content-type': 'image/svg+xml' } });
    },

    'GET /clips/:file': async (_, { file = '' }) => {
      const name = await lookUp(file);
      // Needs the whole file name, because `lookUp` has taken the length out of `name`.
      const { seconds, type, content } = findClip(file);
      const bytes = new Uint8Array(toUint8Array(content));
      // A broken clip sends the first half of its bytes, rounded down, while `content-length`
      // still gives the whole length.
      return new Response(name === 'broken' ? bytes.slice(0, bytes.length / 2) : bytes, {
        headers: {
          'content-type': type,
          'content-length': String(bytes.length),
          'x-content-duration': String(seconds),
        },
      });
    },

    'GET /captions/:file': async (_, { file }) => {
      const name = await lookUp(file);
      const said = readTrainer(name);
      if (name !== 'sunrise' && !said) throw notFound();
      return new Response(said ? captionsOf(said) : SUNRISE_CAPTIONS, {
        headers: { 'content-type': 'text/vtt' },
      });
    },
  },
} satisfies Service;
