import type { FrameLocator, Locator, Page } from 'playwright-core';

import type { Simulator } from '#simulator/preview';

import { launchChromium } from '../../tooling/browser/findChromium.mts';
import { takeScreenshots, type Screenshot } from './takeScreenshots.mts';
import { watchForProblems } from './watchForProblems.mts';

/** Every visit begins on the Friday that the tests begin on. The clock runs on from there. */
const START = '2025-06-13T15:00';
/** The size of the browser's window. It shows the largest phone at its full size. */
const WINDOW = { width: 1280, height: 1000 };
const PATIENCE_MS = 30_000;

export interface VisitOptions {
  width?: 320 | 360 | 390 | 430;
  /** Whether to start signed in as the first account, Maya. */
  signedIn?: boolean;
  /** Whether to start signed in with onboarding finished, so on home. */
  onboarded?: boolean;
  /**
   * Whether to start with the band paired, connected and stored. That also finishes onboarding,
   * unless `onboarded` is false.
   */
  paired?: boolean;
  /**
   * The step of a first onboarding to start at, signed in: see
   * `simulator/phone/startOnboardingAt.ts`.
   */
  onboardingAt?: string;
  /**
   * Whether to leave the application closed, so that the phone can be prepared for its first start.
   */
  closed?: boolean;
  /**
   * Runs the gallery instead of the application. This is a room's name, or "" for the list of
   * rooms.
   */
  gallery?: string;
  /** Starts with the lite look. */
  lite?: boolean;
}

export interface Visit {
  page: Page;
  /** The application's frame. */
  app: FrameLocator;
  /** The phone's own parts: status bar, home screen, system pages. */
  phone: Locator;
  panel: Locator;
  /**
   * Runs the function in the page. It can't use variables from outside: pass what it needs as
   * `input`. Input and result are copied.
   */
  simulate: <Result, Input = undefined>(
    act: (simulator: Simulator, input: Input) => Result,
    input?: Input,
  ) => Promise<Awaited<Result>>;
  /** Waits for home, and opens any page by its name. The parameters are copied. */
  openPage: (name: string, params?: object) => Promise<void>;
  screenshot: Screenshot;
}

export type Steps = (visit: Visit) => Promise<void>;

/**
 * Ignores the errors of a step that nobody waits for any more, because a failed journey leaves such
 * steps behind.
 */
function mayBeLeft<Result>(answer: Promise<Result>): Promise<Result> {
  answer.catch(() => {});
  return answer;
}

function toVisit(page: Page, screenshotFolder: string): Visit {
  const app = page.getByTitle('Application', { exact: true }).contentFrame();

  return {
    page,
    app,
    phone: page.getByRole('region', { name: 'Phone', exact: true }),
    panel: page.getByRole('complementary', { name: 'Panel' }),
    simulate: (act, input) =>
      mayBeLeft(page.evaluate(`(${String(act)})(window, ${JSON.stringify(input)})`)),
    async openPage(name, params) {
      const call = `navigateByName(...${JSON.stringify(params ? [name, params] : [name])})`;
      // On a busy machine a start takes longer than any page.
      const timeout = 2 * PATIENCE_MS;
      await app.getByTestId('home-tab-bar').evaluate(call, undefined, { timeout });
    },
    screenshot: takeScreenshots(page, screenshotFolder),
  };
}

async function preparePhone({ page, simulate }: Visit, url: string, options: VisitOptions) {
  const {
    width = 390,
    paired,
    onboarded,
    signedIn,
    onboardingAt,
    closed = false,
    lite = false,
    gallery,
  } = options;
  const address = `?width=${width}${gallery === undefined ? '' : `&gallery=${gallery}`}`;
  // tsx adds this helper to functions within a function, so the page needs it too.
  await page.addInitScript('globalThis.__name = (value) => value');
  // The first load from a dev server waits for the libraries to be bundled.
  await page.goto(`${url}?closed&width=${width}`, { timeout: 2 * PATIENCE_MS });
  await page.evaluate((search) => history.replaceState(null, '', search), address);
  await page.waitForFunction('globalThis.simulatedPhone');

  await simulate(
    ({ preparePhone: prepare, simulatedPhone, simulatedApplication }, start) => {
      prepare(start.phone);
      if (start.onboardingAt) simulatedPhone.startOnboardingAt(start.onboardingAt);
      if (start.lite) simulatedPhone.synchronousConfiguration.setLite(true);
      if (!start.closed) simulatedApplication.open();
    },
    { phone: { time: START, signedIn, onboarded, paired }, onboardingAt, closed, lite },
  );
}

/**
 * Takes the steps on a new phone in a new browser. An uncaught error in the page fails them, and
 * so does a request that leaves this machine. A failure leaves a screenshot.
 */
export async function visitPreview(
  { url, screenshotFolder, ...options }: VisitOptions & { url: string; screenshotFolder: string },
  steps: Steps,
): Promise<void> {
  const browser = await launchChromium();
  try {
    const page = await browser.newPage({
      viewport: WINDOW,
      deviceScaleFactor: 2,
      locale: 'en-US',
      timezoneId: 'Europe/Berlin',
    });
    page.setDefaultTimeout(PATIENCE_MS);
    const firstProblem = watchForProblems(page);
    const visit = toVisit(page, screenshotFolder);

    try {
      await Promise.race([
        firstProblem,
        preparePhone(visit, url, options).then(() => steps(visit)),
      ]);
    } catch (error) {
      // Vitest shows only the last try's error, and none of a journey that then passed.
      console.error(error);
      await visit.screenshot('failure', { whole: true }).then(
        (file) => console.error(`The page at the failure: ${file}`),
        () => console.error('The page at the failure could not be photographed.'),
      );
      throw error;
    }
  } finally {
    await browser.close();
  }
}
