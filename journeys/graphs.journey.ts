import { expect, journey } from './support/journey.mts';

for (const width of [320, 390, 430] as const) {
  journey(`The graphs, ${width} points wide`, { gallery: 'graphs', width }, async (visit) => {
    const { app, screenshot } = visit;

    for (const name of ['Bars', 'Line', 'Temperature']) {
      const graphs = app.getByRole('region', { name, exact: true }).getByLabel(/^Graph: /);
      await expect.poll(() => graphs.count()).toBe(8);
    }
    await screenshot('all graphs', { whole: true });
  });
}

journey('Editing a night', { gallery: 'graphs', width: 320 }, async ({ app, page, screenshot }) => {
  async function drag(name: RegExp, distance: number) {
    const handle = app.getByRole('button', { name });
    await handle.hover();
    const { x = 0, y = 0, width = 0 } = (await handle.boundingBox()) ?? {};
    await page.mouse.down();
    await page.mouse.move(x + width / 2 + distance, y, { steps: 5 });
    await page.mouse.up();
  }

  await drag(/^Start of sleep/, 40);
  await drag(/^End of sleep/, -60);
  await app.getByText('From 12:07 AM to 4:24 AM').waitFor();
  await screenshot('both moved');

  await drag(/^Start of sleep/, 200);
  await app.getByText('From 4:19 AM to 4:24 AM').waitFor();
  await screenshot('they do not pass');
});
