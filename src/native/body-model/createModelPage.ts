import { toUint8Array } from 'js-base64';

import { BodyModelError } from './BodyModelProps';
import { DRAWN, MODEL_SCRIPT } from './modelScript';

/** The contents of the files in Base64. */
export interface ModelFiles {
  vertices: string;
  triangles: string;
  texture?: string;
}

interface PageOptions {
  isStill: boolean;
  label: string;
}

/** The content's size in bytes. Four characters of Base64 are three bytes, without the padding. */
const sizeOf = (content: string) =>
  (content.length / 4) * 3 - (content.length - content.replace(/=+$/, '').length);

/** Whether the two files belong together. One may be truncated, or from another type of model. */
function doFit({ vertices, triangles }: ModelFiles): boolean {
  const header = toUint8Array(triangles.slice(0, 8));
  if (header.length < 4) return false;

  const counts = new DataView(header.buffer, header.byteOffset);
  const [triangleCount, vertexCount] = [counts.getUint16(0, true), counts.getUint16(2, true)];
  return (
    triangleCount > 0 &&
    sizeOf(triangles) === 4 + 6 * triangleCount + 4 * vertexCount &&
    sizeOf(vertices) === 12 * vertexCount
  );
}

const escape = (text: string) => text.replace(/[&"<]/g, (sign) => `&#${sign.charCodeAt(0)};`);

/**
 * Creates the page. The files are simply inserted into the text, as they have megabytes, and Base64
 * needs no quoting.
 */
export function createModelPage(files: ModelFiles, { isStill, label }: PageOptions): string {
  if (!doFit(files)) {
    throw new BodyModelError('FILES', "The files of the body model don't fit together.");
  }

  const control = `<input type="range" min="-180" max="180" step="15" value="0" aria-label="${escape(label)}">`;
  return [
    '<!doctype html><meta charset="utf-8">',
    '<meta name="viewport" content="width=device-width, initial-scale=1, user-scalable=no">',
    // This policy prevents the page from sending anything, as it shows somebody's body.
    `<meta http-equiv="Content-Security-Policy" content="default-src 'none'; script-src 'unsafe-inline'; style-src 'unsafe-inline'; img-src data:">`,
    '<style>',
    'html, body { height: 100%; margin: 0; overflow: hidden; background: transparent; }',
    'canvas { display: block; width: 100%; height: 100%; touch-action: pan-y; }',
    'input { position: absolute; inset: 0; margin: 0; opacity: 0; pointer-events: none; }',
    'input:focus-visible + canvas { outline: 2px solid; outline-offset: -2px; }',
    '</style>',
    isStill ? '' : control,
    '<canvas aria-hidden="true"></canvas>',
    `<script>const FILES = { vertices: "${files.vertices}", triangles: "${files.triangles}", texture: "${files.texture ?? ''}" };`,
    MODEL_SCRIPT,
    '</script>',
  ].join('\n');
}

/** Reads the page's report: it has drawn the model, or couldn't do so for this reason. */
export function readReport(report: unknown): BodyModelError | typeof DRAWN {
  return report === DRAWN ? DRAWN : new BodyModelError('DRAWING', String(report));
}
