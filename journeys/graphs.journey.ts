import { dragHandle } from './steps/dragHandle.mts';
import { expect, journey } from './support/journey.mts';

for (const width of [320, 390, 430] as const) {
  journey(`The graphs, ${width} points wide`, { gallery: 'graphs', width }, async (visit) => {
    const { app, screenshot } = visit;

    for (const name of ['Bars', 'Line', 'Temperature']) {
      const graphs = app.getByRole('region', { name, exact: true }).getByLabel(/^Graph[:.] /);
      await expect.poll(() => graphs.count()).toBe(8);
    }
    await screenshot('all graphs', { whole: true });
  });
}

journey('Editing a night', { gallery: 'graphs', width: 320 }, async (visit) => {
  const { app, screenshot } = visit;
  await dragHandle(visit, 'Start', 40);
  await dragHandle(visit, 'End', -60);
  await app.getByText('From 12:36 AM to 3:41 AM').waitFor();
  await screenshot('both moved');

  await dragHandle(visit, 'Start', 200);
  await app.getByText('From 3:36 AM to 3:41 AM').waitFor();
  await screenshot('they do not pass');
});
