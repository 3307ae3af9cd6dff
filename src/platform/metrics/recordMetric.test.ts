/*
 * Checks the path of a metric to the phone: the service name for the build, the pivots, the counts
 * of the key-value store, and the cleaning of names. The tests record variations of one sample
 * metric and compare what the simulated phone has received.
 */
import { afterEach, expect, test, vi } from 'vitest';

import { RivuzePersistentStorage } from '#platform/utilities';
import { simulatedPhone } from '#simulator/phone';

import {
  installUtilityMetrics,
  recordMetric,
  sanitizeMetricString,
  setRegisteredPivotProviders,
} from './index';

const { metrics } = simulatedPhone;
const OPENED = {
  type: 'Counter',
  serviceName: 'Sleep',
  methodName: 'Open',
  metric: 'Count',
  value: 1,
} as const;

// The registered providers are kept in a module variable, so without this they would carry over
// into the next test.
afterEach(() => setRegisteredPivotProviders([]));

test.each([
  { build: 'store', type: 'Counter', serviceName: 'Sleep' },
  { build: 'debug', type: 'Timer', serviceName: 'Sleep.debug' },
] as const)('a $type of a $build build goes to $serviceName', ({ build, type, serviceName }) => {
  simulatedPhone.build.setType(build);

  recordMetric({ ...OPENED, type });

  expect(metrics.list()).toEqual([{ ...OPENED, type, serviceName, pivots: {} }]);
});

test('pivots are found by name and by family, and read at each recording', () => {
  let mode = 'guided';
  setRegisteredPivotProviders([
    { key: 'OrvelDeviceType', getValue: () => 'band' },
    { key: 'OrvelDeviceTypeName', getValue: () => 'not asked for' },
    { key: 'HasDevice_Band', getValue: () => true },
    { key: 'HasDevice_Lamp', getValue: () => false },
    { key: 'HasDevice_Scale', getValue: () => undefined },
  ]);
  // 'OrvelDeviceType' has no star, so 'OrvelDeviceTypeName' must not match it. 'Nobody' isn't
  // registered and has to vanish without an error.
  const pivots = [
    'OrvelDeviceType',
    'HasDevice_*',
    'Nobody',
    { key: 'Mode', getValue: () => mode },
  ];

  recordMetric({ ...OPENED, pivots });
  mode = 'free';
  recordMetric({ ...OPENED, pivots });

  // The lamp's false is a value and is sent as 'false', but the scale's undefined leaves no entry.
  const devices = { OrvelDeviceType: 'band', HasDevice_Band: 'true', HasDevice_Lamp: 'false' };
  expect(metrics.list().map((one) => one.pivots)).toEqual([
    { ...devices, Mode: 'guided' },
    { ...devices, Mode: 'free' },
  ]);
});

test('a pivot that throws costs neither the value nor the other pivots', () => {
  // The broken pivot throws at each reading. It stands first in the list, to show that those after
  // it are still read.
  const broken = { key: 'Broken', getValue: () => JSON.parse('{') };

  recordMetric({ ...OPENED, pivots: [broken, { key: 'Mode', getValue: () => 'free' }] });

  expect(metrics.list()).toMatchObject([{ value: 1, pivots: { Mode: 'free' } }]);
  expect(simulatedPhone.log.messages({ level: 'warn' })).toEqual([
    expect.stringContaining('Broken'),
  ]);
});

test('the key-value store counts its calls once that is installed', async () => {
  installUtilityMetrics();

  await RivuzePersistentStorage.setItem('key', 'text');
  simulatedPhone.storage.setFailing(true);
  // The failed write still rejects. The rejection is caught here so that the test can go on to
  // check the 0 that was counted for it.
  await RivuzePersistentStorage.setItem('key', 'text').catch(vi.fn());

  expect(metrics.values('SetItem', 'SuccessRate')).toEqual([1, 0]);
  expect(metrics.list()[0]?.serviceName).toBe('RivuzePersistentStorage.debug');
});

// Each run of unfit characters becomes a single underscore: 'öß' gives one, ' (' the next and ')'
// the last. Texts are cut off at 255 characters.
test.each([
  ['sync_toast-2.Count', 'sync_toast-2.Count'],
  ['Größe (neu).Count', 'Gr_e_neu_.Count'],
  ['x'.repeat(300), 'x'.repeat(255)],
])('a text is made fit for a metric name (%#)', (text, name) => {
  expect(sanitizeMetricString(text)).toBe(name);
});
