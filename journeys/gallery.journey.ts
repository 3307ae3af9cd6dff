import { expect, journey } from './support/journey.mts';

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
