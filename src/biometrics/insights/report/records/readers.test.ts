import { expect, test } from 'vitest';

import { getAspectRatioFromV1, getIconWidgetAsset } from './readers';

const ADDRESS = 'https://pictures.example/moon.svg';

test.each([
  [ADDRESS, ADDRESS, 4 / 3],
  [{ name: 'moon', imageUrl: ADDRESS, aspectRatio: 2 }, ADDRESS, 2],
  [{ uri: ADDRESS, width: 300, height: 200 }, ADDRESS, 1.5],
  [{ name: 'moon', width: 300, height: 0 }, '', 4 / 3],
  [undefined, '', 4 / 3],
])('the picture %j has the address "%s" and the ratio %d', (image, address, ratio) => {
  expect([getIconWidgetAsset(image), getAspectRatioFromV1(image)]).toEqual([address, ratio]);
});
