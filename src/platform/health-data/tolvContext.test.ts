import { expect, test } from 'vitest';

import { simulatedSettings } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { getTolvContext, getTolvHeader } from './index';

test.each([
  ['android', 'Android', simulatedSettings.healthDataAndroidAppName],
  ['ios', 'iOS', simulatedSettings.healthDataIosAppName],
] as const)('the header on %s is the schema and one line of JSON', (platform, os, an) => {
  simulatedPhone.platform.set(platform);
  const header = getTolvHeader(getTolvContext())['qelt-app-ctxt'];
  expect(header).toMatch(/^1\.0 \{.*\}$/);

  const context = JSON.parse(header.slice('1.0 '.length));
  expect(Object.keys(context)).toEqual(['an', 'av', 'xv', 'os', 'ov', 'di', 'dm', 'cp']);
  expect(context).toMatchObject({ an, os });
});
