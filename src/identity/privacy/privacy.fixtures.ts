import { act, screen, waitFor } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { expect } from 'vitest';

import { gatesOf } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { openPage, startOnEmptyHome } from '#simulator/testing';

export const MAYA = 'person-maya';

export const press = async (name: string | RegExp) =>
  userEvent.click(await screen.findByRole('button', { name }));

export const findSwitch = (name: string) => screen.findByRole('switch', { name });
export const flip = async (name: string) => userEvent.click(await findSwitch(name));

export const expectSwitch = (name: string, isOn: boolean) =>
  waitFor(() => screen.getByRole('switch', { name, checked: isOn, busy: false }));

export const enablePinFeature = () => gatesOf().setTreatment('PCAPinMigrationPhase1', 'T1');

export async function open(page: string, params?: object) {
  await startOnEmptyHome();
  await openPage(page, params);
}

export async function answerPinDialog(answer: 'right' | 'wrong' | 'cancel') {
  await waitFor(() => expect(simulatedPhone.pinDialog.isOpen()).toBe(true));
  await act(async () => simulatedPhone.pinDialog.answer(answer));
}
