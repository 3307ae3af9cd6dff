import { screen } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { useState } from 'react';
import { Button } from 'react-native';
import { expect, test } from 'vitest';

import { setSelectedDeviceName } from '#onboarding/progress';
import { renderPages } from '#simulator/testing';

import { PairingHelpWizard } from './PairingHelpWizard';

function Page() {
  const [isOpen, setIsOpen] = useState(true);
  const close = () => setIsOpen(false);

  return (
    <>
      <Button title="Open" onPress={() => setIsOpen(true)} />
      <PairingHelpWizard visible={isOpen} onClose={close} onContinue={close} />
    </>
  );
}

const press = async (name: string) => userEvent.click(await screen.findByRole('button', { name }));

test.each([
  ['rossel', ['No'], /Your band isn't getting any power/],
  ['rossel', ['Yes', 'No'], /Leave the band on its charger/],
  ['rossel', ['Yes', 'Yes'], /Reset your band/],
  [undefined, ['Yes', 'No'], /Leave the band on its charger/],
  ['qzv', ['No'], /Your Vistel isn't getting any power/],
  ['qzv', ['Yes', "It's connecting"], /until it restarts/],
  ['qzv', ['Yes', 'A clock'], /Choose Reset/],
] as const)(
  'for %s the answers %j lead to %s, and the next opening asks anew',
  async (device, answers, advice) => {
    setSelectedDeviceName(device);
    await renderPages({ Page: { screen: Page } }, 'Page');
    for (const answer of answers) await press(answer);
    expect(screen.getByText(advice)).toBeTruthy();

    await press('Continue set-up');
    await press('Open');
    expect(await screen.findByText(/^Is the (light|screen) on\?$/)).toBeTruthy();
  },
);
