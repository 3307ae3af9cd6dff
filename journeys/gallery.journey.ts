import { readdirSync } from 'node:fs';

import { findNamelessControls } from './support/findNamelessControls.mts';
import { expect, journey } from './support/journey.mts';

const ROOMS = readdirSync(new URL('../simulator/preview/gallery/rooms', import.meta.url)).map(
  (file) => file.replace('.tsx', ''),
);

journey('The lite look comes with the next start', { width: 320 }, async (visit) => {
  const { app, panel, screenshot } = visit;
  const title = app.getByRole('heading', { name: 'Text', exact: true });
  const titleColor = () => title.evaluate((element) => getComputedStyle(element).color);

  await panel.getByRole('switch', { name: 'Gallery' }).check();
  await app.getByRole('heading', { name: 'The kit' }).waitFor();
  await screenshot('the rooms', { whole: true });

  await panel.getByRole('switch', { name: 'Lite look' }).check();
  await panel.getByText('Changes at the next start').waitFor();
  await app.getByRole('button', { name: 'Text', exact: true }).click();
  expect(await titleColor()).toBe('rgb(0, 70, 79)');
  await screenshot('regular');

  await panel.getByRole('button', { name: 'Restart', exact: true }).click();
  await expect.poll(titleColor).toBe('rgb(13, 15, 17)');
  await screenshot('lite');
});

journey('Every control of the kit has a name', { width: 430, gallery: '' }, async (visit) => {
  const { app } = visit;
  for (const room of ROOMS) {
    const title = new RegExp(`^${room.replaceAll('-', ' ')}$`, 'i');
    await app.getByRole('button', { name: title }).click();
    await app.getByRole('button', { name: 'All rooms' }).waitFor();
    // Some controls only get their content, and so their name, once their size is known.
    await expect.poll(() => findNamelessControls(visit), { message: room }).toEqual([]);
    await app.getByRole('button', { name: 'All rooms' }).click();
  }
});
