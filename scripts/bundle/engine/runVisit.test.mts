import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { expect, onTestFinished, test } from 'vitest';

import { projectRoot } from '../../../tooling/browser/resolution.mts';
import { runVisit } from './runVisit.mts';

/** An application with a text and one button, which calls `onPress`. */
const START = `
  const draw = (tag, kind, props, ...children) => {
    const view = nativeFabricUIManager.createNode(tag, kind, 1, props, { tag });
    for (const child of children) nativeFabricUIManager.appendChild(view, child);
    return view;
  };
  const say = (text) => {
    const button = { accessible: true, onClick: true, accessibilityLabel: 'Go', width: 9, height: 9 };
    const line = draw(2, 'RCTText', {}, draw(4, 'RCTRawText', { text }));
    nativeFabricUIManager.completeRoot(1, [line, draw(6, 'RCTView', button)]);
  };
  nativeFabricUIManager.registerEventHandler((target, name) => name === 'topTouchEnd' && onPress());
  RN$registerCallableModule('AppRegistry', () => ({ runApplication }));
`;

/** Runs a visit. The application's source map says that all of it is one line of "src/milk.ts". */
function visit(application: string) {
  const folder = mkdtempSync(join(tmpdir(), 'bundle-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  const bundle = join(folder, 'main.jsbundle');
  writeFileSync(bundle, `${START}${application}`.replaceAll('\n', ' '));
  const sources = [join(projectRoot, 'src/milk.ts')];
  const map = { version: 3, sources, names: [], mappings: 'AAAA' };
  writeFileSync(`${bundle}.map`, JSON.stringify(map));
  const file = 'scripts/bundle/engine/runVisit.fixtures.mts';
  return runVisit({ system: 'android', file, visit: 'press', bundle });
}

test('an application gets its answers from the simulated phone, and sees nothing that a phone lacks', async () => {
  const reports = await visit(`
    const lacking = ['URL', 'Response', 'phoneHost', 'WebAssembly', 'console', 'print'];
    const runApplication = async () => {
      const entries = await nativeModuleProxy.RNAsyncStorage.legacy_multiGet(['milk']);
      const seen = lacking.filter((name) => name in globalThis);
      say(['ready', entries[0][1], typeof [].toSorted, typeof Array.fromAsync, ...seen].join());
    };
    const onPress = () => say('gone');
  `);

  expect(reports).toEqual([
    { subject: 'ready,two litres,undefined,undefined\n[button] Go', faults: [] },
    { subject: 'press', faults: [] },
  ]);
});

test.for([
  ['throws', `throw new RangeError('no milk')`, 'The application ended with: RangeError: no milk'],
  ['rejects', `Promise.reject(new Error('no milk'))`, 'Nobody handled a rejection: Error: no milk'],
] as const)('what it %s ends the visit, with its source', async ([, work, message]) => {
  const reports = await visit(`
    const runApplication = () => say('ready');
    const onPress = () => { ${work}; };
  `);

  expect(reports.at(-1)?.faults).toEqual([expect.stringContaining(message)]);
  expect(reports.at(-1)?.faults[0]).toContain('src/milk.ts:1');
});

test('a call with another number of arguments than its contract has is a fault', async () => {
  const reports = await visit(`
    const runApplication = () => say('ready');
    const onPress = () => {
      nativeModuleProxy.CameraManager.startRecordVideo('/films').catch(() => say('gone'));
    };
  `);

  expect(reports.at(-1)?.faults).toEqual([
    'CameraManager.startRecordVideo got 1 arguments, and takes 2.',
  ]);
});
