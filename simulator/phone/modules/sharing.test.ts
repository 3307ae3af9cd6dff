import { Share } from 'react-native';
import { expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

test('what a person hands on is kept, unless they close the sheet', async () => {
  expect(await Share.share({ message: 'Eggs' })).toEqual({ action: Share.sharedAction });

  simulatedPhone.sharing.dismiss();
  expect(await Share.share({ message: 'Flour' })).toEqual({ action: Share.dismissedAction });

  expect(simulatedPhone.sharing.contents()).toEqual([{ message: 'Eggs' }]);
});
