import { runInThisContext } from 'node:vm';

import { act, fireEvent, render, screen } from '@testing-library/react';
import { fromUint8Array } from 'js-base64';
import { beforeEach, expect, test, vi } from 'vitest';

import { openDirectory, writeFile } from '#native/files';

import { NativeBodyModel } from './index';
import { MODEL_SCRIPT } from './modelScript';

let directory = '';

const bytes = (numbers: Float32Array<ArrayBuffer> | Uint16Array<ArrayBuffer>) =>
  fromUint8Array(new Uint8Array(numbers.buffer));

const PLACES = bytes(Float32Array.of(0, 0, 0, 1, 0, 0, 0, 1, 0));
const TRIANGLE = bytes(Uint16Array.of(1, 3, 0, 1, 2, 0, 0, 65_535, 0, 0, 65_535));

beforeEach(async () => {
  directory = await openDirectory('models');
  vi.useFakeTimers();
});

const pass = (seconds: number) => act(() => vi.advanceTimersByTimeAsync(seconds * 1000));

async function show(vertices: string, triangles: string) {
  await writeFile(`${directory}/vertices`, vertices);
  await writeFile(`${directory}/triangles`, triangles);
  const heard: string[] = [];
  render(
    <NativeBodyModel
      vertices={`file://${directory}/vertices`}
      triangles={`file://${directory}/triangles`}
      accessibilityLabel={'Your "body"'}
      onDrawn={() => heard.push('drawn')}
      onError={(error) => heard.push('code' in error ? String(error.code) : error.name)}
    />,
  );
  await pass(1);
  return heard;
}

/** Reports something in place of the page, as the tests' browser runs no pages in frames. */
function report(data: string, source = screen.getByTitle<HTMLIFrameElement>(/body/).contentWindow) {
  act(() => void window.dispatchEvent(new MessageEvent('message', { data, source })));
}

test('shows its files in a page that can reach nothing, and hears of its first drawing', async () => {
  const heard = await show(PLACES, TRIANGLE);
  const frame = screen.getByTitle<HTMLIFrameElement>('Your "body"');
  expect(frame.getAttribute('sandbox')).toBe('allow-scripts');
  expect(frame.srcdoc).toContain(`vertices: "${PLACES}"`);
  expect(frame.srcdoc).toContain('aria-label="Your &#34;body&#34;"');
  expect(frame.srcdoc).toContain("default-src 'none'");

  report('drawn', window);
  expect(heard).toEqual([]);
  report('drawn');
  report('drawn');
  await pass(60);
  expect(heard).toEqual(['drawn']);
});

test.each([
  ['vertices that are cut off', PLACES.slice(0, -4), TRIANGLE],
  ['triangles that are cut off', PLACES, TRIANGLE.slice(0, -4)],
  ['triangles of another model', PLACES, bytes(Uint16Array.of(1, 2, 0, 1, 1, 0, 0, 0, 0))],
  ['an empty file', PLACES, ''],
])('%s are an error, once, and nothing is drawn', async (_, vertices, triangles) => {
  const heard = await show(vertices, triangles);
  await pass(60);
  expect(heard).toEqual(['FILES']);
  expect(screen.queryByTitle(/body/)).toBeNull();
});

test('a phone that cannot draw it says so', async () => {
  const refused = await show(PLACES, TRIANGLE);
  report('This phone has no WebGL.');
  expect(refused).toEqual(['DRAWING']);
});

test('a page that stays silent is an error in the end', async () => {
  const heard = await show(PLACES, TRIANGLE);
  await pass(60);
  expect(heard).toEqual(['DRAWING']);
});

test('a finger turns the body, whose events only tell where it is', () => {
  const { container } = render(
    <>
      <input type="range" min={-180} max={180} />
      <canvas />
    </>,
  );
  const graphics = new Proxy({}, { get: () => () => 1 });
  // oxlint-disable-next-line typescript/no-unsafe-type-assertion -- It answers whatever is asked.
  vi.spyOn(HTMLCanvasElement.prototype, 'getContext').mockReturnValue(graphics as never);
  const files = JSON.stringify({ vertices: PLACES, triangles: TRIANGLE });
  runInThisContext(`{ const FILES = ${files}; ${MODEL_SCRIPT} }`);

  const canvas = container.querySelector('canvas') ?? container;
  fireEvent.pointerDown(canvas, { pointerId: 1, clientX: 100 });
  fireEvent.pointerMove(canvas, { pointerId: 1, clientX: 165 });
  fireEvent.pointerMove(canvas, { pointerId: 1, clientX: 230 });
  expect(container.querySelector('input')?.value).toBe('90');
});
