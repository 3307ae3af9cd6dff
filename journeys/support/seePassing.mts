import type { Visit } from './visitPreview.mts';

/**
 * Acts, and waits for a text that shows for a few seconds only, as a toast does. The page itself keeps
 * watch: on a busy machine a question from outside comes when the text has gone.
 */
export async function seePassing(
  { app }: Visit,
  text: string,
  act: () => Promise<void>,
): Promise<void> {
  await app.locator('body').evaluate((body, wanted) => {
    const observer = new MutationObserver(() => {
      if (!body.textContent.includes(wanted)) return;
      observer.disconnect();
      body.setAttribute('data-has-shown', wanted);
    });
    observer.observe(body, { subtree: true, childList: true, characterData: true });
  }, text);
  await act();
  await app.locator(`body[data-has-shown="${text}"]`).waitFor();
}
