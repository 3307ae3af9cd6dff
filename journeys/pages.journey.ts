import { expect, journey } from './support/journey.mts';

journey(
  'A header slides away and comes back',
  { gallery: 'pages', width: 320 },
  async ({ app, screenshot }) => {
    const scrollTo = (top: number) =>
      app.getByTestId('page-scroll-view').evaluate((view, y) => (view.scrollTop = y), top);

    for (const [example, title, lastRow] of [
      ['Scrolling header', 'Activity', 'Workout 30'],
      ['1,000 rows', 'All workouts', 'Workout 1000'],
    ] as const) {
      await app.getByRole('button', { name: example }).click();
      const titleTop = () =>
        app
          .getByRole('heading', { name: title })
          .evaluate((text) => text.getBoundingClientRect().top);
      const atRest = await titleTop();

      // A list's length is only known after it was scrolled.
      await expect
        .poll(() => scrollTo(1e6).then(() => app.getByText(lastRow, { exact: true }).count()))
        .toBe(1);
      await expect.poll(titleTop).toBe(atRest - 60);
      await screenshot(`${example} at the end`);
      expect(await app.getByText(/^Workout \d+$/).count()).toBeLessThan(40);

      await scrollTo(0);
      await expect.poll(titleTop).toBe(atRest);
      await app.getByRole('button', { name: 'Back' }).click();
    }
  },
);

journey(
  'A pull asks for a sync, whose toast shows on that page only',
  { gallery: 'pages' },
  async ({ app, page, screenshot }) => {
    const open = () => app.getByRole('button', { name: 'Scrolling header' }).click();
    const pull = () => app.getByRole('button', { name: 'Refresh' }).press('Enter');
    const toast = app.getByRole('status');

    await open();
    await pull();
    await app.getByRole('button', { name: 'Back' }).click();
    await page.waitForTimeout(3000);
    expect(await toast.count()).toBe(0);

    await open();
    await pull();
    await app.getByRole('progressbar', { name: 'Syncing' }).waitFor();
    await toast.waitFor();
    await screenshot('the sync has failed');
  },
);
