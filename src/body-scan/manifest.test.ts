import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { openPage, startApplication } from '#simulator/testing';

test('the page for web addresses opens under its own name', async () => {
  simulatedPhone.reset({ paired: true });
  await startApplication();
  await openPage('RivuzeVbcCorvaneWebView', {
    title: 'Privacy questions',
    uri: 'https://example.com',
  });
  expect(await screen.findByText('Privacy questions')).toBeDefined();
});
