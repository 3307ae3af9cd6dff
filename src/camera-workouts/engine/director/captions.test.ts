import { encode } from 'js-base64';
import { expect, test } from 'vitest';

import { AiwLogger } from '#camera-workouts/vocabulary';
import { simulatedPhone } from '#simulator/phone';

import { createCaptionsParser } from './CaptionsParser';

const FILE = `\uFEFFWEBVTT - Squats\r
\r
NOTE A remark --> of nobody's\r
\r
1\r
00:01.000 --> 00:03.500 align:start\r
<v Ada>Feet <b>apart</b>,\r
knees &amp; toes in line\r
\r
00:00:03.000 --> 01:00:04.000\r
Good!\r
`;

test('what is said is found by its time, in plain words', async () => {
  simulatedPhone.files.put('/documents/squats.vtt', { size: FILE.length, content: encode(FILE) });
  const parser = createCaptionsParser({ logger: AiwLogger });

  const captions = await parser.fetchAndParseCaptions('/documents/squats.vtt', 'squats');

  const at = (position: number) => parser.findSubtitlesForTimestamp(position, captions);
  expect([0.9, 1, 3.2, 3.5].map(at)).toEqual([
    '',
    'Feet apart,\nknees & toes in line',
    'Feet apart,\nknees & toes in line\nGood!',
    'Good!',
  ]);
});

test('captions that cannot be had leave the clip without, until it is played again', async () => {
  const parser = createCaptionsParser({ logger: AiwLogger });
  const load = () => parser.fetchAndParseCaptions('file:///documents/late.vtt', 'late');
  expect(await load()).toEqual([]);

  const put = (text: string) =>
    simulatedPhone.files.put('/documents/late.vtt', { size: text.length, content: encode(text) });
  put('<html>');
  expect(await load()).toEqual([]);
  put('WEBVTT\n\n00:00.000 --> 00:01.000\nNow');
  expect(await load()).toHaveLength(1);
});
