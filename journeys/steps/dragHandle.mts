import type { Visit } from '../support/visitPreview.mts';

/** Drags one of the two handles of a night that is being edited. */
export async function dragHandle({ app, page }: Visit, side: 'Start' | 'End', distance: number) {
  const handle = app.getByRole('button', { name: `${side} of sleep` });
  await handle.hover();
  const { x = 0, y = 0, width = 0 } = (await handle.boundingBox()) ?? {};
  await page.mouse.down();
  await page.mouse.move(x + width / 2 + distance, y, { steps: 5 });
  await page.mouse.up();
}
