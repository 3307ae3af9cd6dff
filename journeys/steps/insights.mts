import type { Visit } from '../support/visitPreview.mts';

/** Opens the weekly report with the hub's row, from any of home's tabs. It opens on sleep. */
export async function openWeeklyReport({ app }: Visit): Promise<void> {
  await app.getByRole('tab', { name: 'Health' }).click();
  await app.getByText('Weekly Insights').click();
  await app.getByTestId('weekly-report-tabs-sleep-testId').waitFor();
}

export function chooseReportTab({ app }: Visit, tab: 'sleep' | 'activity'): Promise<void> {
  return app.getByTestId(`weekly-report-tabs-${tab}-testId`).click();
}

/** Scrolls through the feed, which draws only the rows near the screen, until it has that text. */
export async function findInFeed({ app }: Visit, text: string): Promise<void> {
  const card = app.getByText(text);
  const scrollOn = () =>
    app.getByTestId('page-scroll-view').evaluate((view) => {
      const isAtEnd = view.scrollTop + view.clientHeight >= view.scrollHeight - 1;
      view.scrollTop = isAtEnd ? 0 : view.scrollTop + view.clientHeight / 2;
    });

  for (let tries = 0; tries < 80; tries += 1) {
    const isDrawn = await card.waitFor({ timeout: 250 }).then(
      () => true,
      () => false,
    );
    if (isDrawn) break;
    // On a busy machine, a card may come too late for the first order, and waits behind the button
    // "Updates".
    await app
      .getByRole('button', { name: 'Updates' })
      .evaluateAll((pills: HTMLElement[]) => pills[0]?.click());
    await scrollOn();
  }
  await card.evaluate((element) => element.scrollIntoView({ block: 'center' }));
}
