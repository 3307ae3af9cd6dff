import type { Visit } from './visitPreview.mts';

const MARGIN = 200;

/** Makes the phone as long as the gallery's page, so that one screenshot holds all of it. */
export async function lengthenPhone({ page, app }: Visit): Promise<void> {
  const height = await app
    .getByTestId('gallery-page')
    .evaluate(({ scrollHeight, clientHeight }) => innerHeight + scrollHeight - clientHeight);

  await page.setViewportSize({ width: 1280, height: height + MARGIN });
  await page.addStyleTag({ content: `.screen { height: ${height}px !important }` });
}
