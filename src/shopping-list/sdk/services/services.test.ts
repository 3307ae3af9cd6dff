/*
 * Tests the shopping metadata, the tokens against forgery and the analytics events against one
 * simulated cloud, mostly by the requests that reach it. Before each test the clock is faked, the
 * phone reset, and the modules and the store configured anew. The fake clock lets metadata expire
 * at once and gives events an exact duration.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';

import { BuildConfiguration } from '#native';
import { simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { sdkModuleInjectionManager } from '../configuration/sdkModuleInjectionManager';
import { configureSDKModuleManager } from '../facade/configureSDKModuleManager';
import { EnvironmentModule } from '../facade/hostServices';
import { configureStore, getSdkStore } from '../store/store';
import { FetchCsrfTokensClient } from './FetchCsrfTokensClient';
import { SDKMetricEventRecorder } from './recorders';
import { TessarRestService } from './TessarRestService';

const cloud = simulatedCloud.service('shoppingList');
/**
 * Cuts the host off, so that expectations can name plain paths.
 */
const pathsAsked = () =>
  cloud.requests().map(({ url }) => url.replace('https://shopping-list.simulated.test', ''));

const metadata = (...brandTypes: string[]) =>
  TessarRestService.getInstance(
    BuildConfiguration.settings.shoppingListRetailerEndpoint ?? '',
  ).getShoppingMetadata(brandTypes);

beforeEach(() => {
  vi.useFakeTimers();
  simulatedPhone.reset({ signedIn: true });
  configureSDKModuleManager();
  // A new store for each test: metadata kept by an earlier one would otherwise answer without a
  // request.
  configureStore({ isLogging: false });
});
afterEach(() => void vi.useRealTimers());

describe('shopping metadata', () => {
  // Leaves out requests to other paths of the same simulated service.
  const asked = () => pathsAsked().filter((path) => path.startsWith('/sp/'));

  test('is fetched for some brand types or all, and kept until it has expired', async () => {
    const [grocery] = await metadata();
    expect(grocery).toMatchObject({ brandType: 'GROCERY', brandList: [{ brandRoles: ['SHOP'] }] });
    await metadata('A');
    // Still one request: the answer for all brand types was kept, and serves the question about
    // "A" too.
    expect(asked()).toEqual(['/sp/get-shopping-metadata']);

    // Two days on, the kept metadata has expired, so the next call asks again, and only for the
    // types it names.
    vi.setSystemTime(Date.now() + 2 * 24 * 60 * 60 * 1000);
    expect((await metadata('A', 'B')).map(({ brandType }) => brandType)).toEqual(['A', 'B']);
    expect(asked().at(-1)).toBe('/sp/get-shopping-metadata?brandTypes=A,B');
  });

  test('that fails leaves what was known, and says what was asked for', async () => {
    await metadata();
    const kept = getSdkStore().getState().shoppingMetadata;
    vi.setSystemTime(Date.now() + 2 * 24 * 60 * 60 * 1000);
    cloud.refuse(500);
    await expect(metadata('A', 'B')).rejects.toThrow(
      'TessarRestService#getShoppingMetadata failure when calling brandTypes A,B',
    );
    // Compares by identity: the failed call may not even replace the kept metadata with an equal
    // copy.
    expect(getSdkStore().getState().shoppingMetadata).toBe(kept);
  });
});

test('the tokens against forgery are kept in the store', async () => {
  const { getBaseUrl, authTokenGetter } = sdkModuleInjectionManager.getSDKConfig();
  const client = FetchCsrfTokensClient.getInstance(await getBaseUrl(), undefined, authTokenGetter);
  const tokens = await client.getCsrfTokens();
  expect(tokens).toHaveLength(1);
  expect(getSdkStore().getState().csrf.csrfTokens).toEqual(tokens);
});

describe('an analytics event', () => {
  const OUTSIDE = 'https://shopping-list.simulated.test/httpapi';

  // Puts "Fireworks" both into the raw data and into the error's message, so that either way out
  // would show. The 250 ms before the end become the event's delay.
  async function record() {
    const recorder = SDKMetricEventRecorder.start('tried', 'BOTH_MELVO_AMPLITUDE');
    recorder.addRawData({ text: 'Fireworks' });
    await vi.advanceTimersByTimeAsync(250);
    recorder.recordFailure(new RangeError('no Fireworks'));
    // Recording returns nothing to wait for, so moving the clock on gives the sending time to
    // finish.
    await vi.advanceTimersByTimeAsync(1000);
  }
  const sentOutside = () => {
    const found = cloud.requests().find(({ url }) => url.startsWith(OUTSIDE));
    // Gives undefined if nothing went outside, and otherwise the decoded parameters of the
    // address.
    return found && new URL(found.url).searchParams;
  };

  test('goes to the list service, and nowhere else without an address', async () => {
    await record();
    const [event, ...others] = cloud.requests();
    // The build has no outside address here, so that service's client returns before it asks for a
    // key or sends anything.
    expect(others).toEqual([]);
    expect(JSON.parse(event?.body ?? '')).toMatchObject({
      eventName: 'tried',
      delay: 250,
      failureEventReason: 'RangeError',
      directedUserId: 'account.MAYA',
      rawData: { text: 'Fireworks' },
    });
  });

  // The stage is compared exactly: "prod" matches neither "Prod" nor "MBP" and falls through to
  // the development key.
  test.each([
    ['prod', 'dev-key'],
    ['Prod', 'prod-key'],
    ['MBP', 'mbp-key'],
  ])('leaves stage "%s" with its key, and without any text', async (stage, key) => {
    const { buildConfiguration } = simulatedPhone;
    buildConfiguration.set('shoppingListAnalyticsEndpoint', OUTSIDE);
    for (const name of ['Prod', 'Mbp', 'Dev'] as const) {
      // For "Prod" this sets "shoppingListAnalyticsProdKey" to "prod-key". Different keys show
      // which one was chosen.
      buildConfiguration.set(`shoppingListAnalytics${name}Key`, `${name.toLowerCase()}-key`);
    }
    // Replaces the stage alone and keeps the rest of the environment module.
    sdkModuleInjectionManager.setEnvironmentService({
      ...EnvironmentModule,
      getDeploymentStageAsync: async () => stage,
    });

    await record();

    expect([...(sentOutside()?.keys() ?? [])]).toEqual(['api_key', 'event']);
    expect(sentOutside()?.get('api_key')).toBe(key);
    expect(sentOutside()?.get('event')).toContain('"delay":250');
    // The raw data is dropped before sending, and of the error only its name is in the event. The
    // delay above shows that numbers stay.
    expect(sentOutside()?.get('event')).not.toContain('Fireworks');
  });
});
