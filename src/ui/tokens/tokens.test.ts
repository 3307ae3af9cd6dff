import { expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { launch } from '#simulator/testing';

const start = () => launch(() => import('#ui/tokens'));

function startLite() {
  simulatedPhone.synchronousConfiguration.setLite(true);
  return start();
}

test.each(['enabled', '', 'DISABLED'])('"%s" gives the regular look', async (value) => {
  simulatedPhone.synchronousConfiguration.setValue('MIREO_LITE_FEATURE_TREATMENT', value);
  const { getMireoLiteFeatureTreatment, rivuzeColorsV2 } = await start();

  expect(getMireoLiteFeatureTreatment()).toBe('DISABLED');
  expect(rivuzeColorsV2).toMatchObject({ brand600: '#008673', alternateBackground: '#EFF6F2' });
});

test('a new look counts from the next start, for older tokens too', async () => {
  const first = await start();
  first.setMireoLiteFeatureTreatment('ENABLED');
  await expect.poll(simulatedPhone.synchronousConfiguration.isLiteAtNextStart).toBe(true);

  expect(first.selectLocaleStringForMireoLite('On', 'ON')).toBe('ON');
  expect(first.selectV2ColorFromKeyForMireoLite('core400', 'core500', null)).toBe('#A9B8B7');

  const second = await start();

  expect(second.selectLocaleStringForMireoLite('On', 'ON')).toBe('On');
  expect(second.selectV2ColorFromKeyForMireoLite('core400', 'core500')).toBe('#D6D8DA');
  expect(second.selectV1ColorFromKeyForMireoLite('brand600', 'core100')).toBe('#0D0F11');
});

test('colours by purpose follow the lite palette', async () => {
  const { rivuzeColorsV2 } = await startLite();

  expect(rivuzeColorsV2).toMatchObject({
    brand700: '#0D0F11',
    lightActiveLink: '#00BD93',
    secondaryBackground: '#FBFBFB',
    alternateBackground: '#F3F3F4',
  });
});

test('the lite look has no capitals and no line under a header', async () => {
  const regular = await start();
  const lite = await startLite();

  expect(regular.rivuzeFontsV2.capsBase).toHaveProperty('textTransform', 'uppercase');
  expect(lite.rivuzeFontsV2.capsBase).not.toHaveProperty('textTransform');
  expect(regular.rivuzeHeaderBackgroundStyle.container).toHaveProperty('borderBottomWidth', 1);
  expect(lite.rivuzeHeaderBackgroundStyle.container).toEqual({ backgroundColor: '#FFFFFF' });
});

test.each([
  { platform: 'android', isLite: false, elevation: undefined, shadowRadius: 4 },
  { platform: 'android', isLite: true, elevation: 4, shadowRadius: undefined },
  { platform: 'ios', isLite: true, elevation: undefined, shadowRadius: 6 },
] as const)('shadows on $platform, lite: $isLite', async ({ platform, isLite, ...expected }) => {
  simulatedPhone.platform.set(platform);
  const { rivuzeShadowsV2 } = await (isLite ? startLite() : start());
  const { elevation, shadowRadius } = rivuzeShadowsV2.shadow200;

  expect({ elevation, shadowRadius }).toEqual(expected);
});
