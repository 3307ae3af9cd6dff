import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { expect, onTestFinished, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { startShell } from './startShell';
import { createHand } from './touch/createHand';

/** A bundle that shows whatever `say` is called with, and has one button. */
const START = `
  const draw = (tag, kind, props, ...children) => {
    const view = nativeFabricUIManager.createNode(tag, kind, 1, props, { tag });
    for (const child of children) nativeFabricUIManager.appendChild(view, child);
    return view;
  };
  const say = (text) => {
    const button = { accessible: true, onClick: true, accessibilityLabel: 'Go', width: 9, height: 9 };
    const views = nativeFabricUIManager.createChildSet(1);
    const line = draw(2, 'RCTText', {}, draw(4, 'RCTRawText', { text }));
    for (const view of [line, draw(6, 'RCTView', button)]) {
      nativeFabricUIManager.appendChildToSet(views, view);
    }
    nativeFabricUIManager.completeRoot(1, views);
  };
  RN$registerCallableModule('AppRegistry', () => ({ runApplication }));
`;

async function start(application: string) {
  const folder = mkdtempSync(join(tmpdir(), 'bundle-'));
  const bundle = join(folder, 'main.jsbundle');
  writeFileSync(bundle, `${START}\n${application}`);
  const shell = await startShell({ system: 'android', bundle, name: 'Test' });
  onTestFinished(() => {
    shell.stop();
    rmSync(folder, { recursive: true });
  });
  return { shell, hand: createHand(shell) };
}

test("the simulated phone answers the application's modules with objects of the bundle's own", async () => {
  simulatedPhone.storage.set('milk', 'two litres');
  const { hand } = await start(`
    const runApplication = async (name) => {
      const entries = await nativeModuleProxy.RNAsyncStorage.legacy_multiGet(['milk']);
      say([name, entries instanceof Array, entries[0][1], typeof FinalizationRegistry].join());
    };
  `);

  await hand.see('Test,true,two litres,undefined');
});

test('a touch reaches the application, and what that throws ends the wait with its message', async () => {
  const { hand } = await start(`
    const runApplication = () => {
      say('ready');
      nativeFabricUIManager.registerEventHandler((target, name) => {
        if (name === 'topTouchEnd') throw new RangeError('too much milk at ' + target.tag);
      });
    };
  `);

  await hand.see('ready');
  await hand.press('Go');

  await expect(hand.see('more')).rejects.toThrow('too much milk at 6');
});
