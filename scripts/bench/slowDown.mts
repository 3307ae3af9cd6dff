import type { Page } from 'playwright-core';

const PROCESSOR_SLOWDOWN = 4;

/** Slows a page down to the speed of a modest phone. */
export async function slowDown(page: Page): Promise<void> {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: PROCESSOR_SLOWDOWN });
}
