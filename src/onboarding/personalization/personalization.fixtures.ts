import { act, isInaccessible, screen, waitFor } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { expect } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { launch, runApplication } from '#simulator/testing';

export const find = (name: string) => screen.findByRole('heading', { name });

export const press = async (name: string | RegExp, role = 'button') =>
  userEvent.click(await screen.findByRole(role, { name }));

export async function start(heading: string) {
  const [application] = await launch(() =>
    // Onboarding is loaded in advance, as the first query would otherwise have to wait for it.
    Promise.all([import('#app'), import('#onboarding/pairing'), import('.')]),
  );
  runApplication(application);
  await screen.findByRole('heading', { name: heading });
}

/**
 * Whether the page is busy. It ignores presses until an action has ended, which may be after its
 * toast.
 */
const isBusy = () =>
  [...document.querySelectorAll('[aria-busy="true"]')].some((part) => !isInaccessible(part));

export async function next(heading?: string) {
  await waitFor(() => {
    expect(isBusy()).toBe(false);
    expect(screen.getByRole('button', { name: 'Next' }).ariaDisabled).not.toBe('true');
  });
  await press('Next');
  if (heading) await find(heading);
}

export async function goBack(heading: string) {
  act(() => simulatedPhone.systemBack.press());
  await find(heading);
}

export async function choosePerson(name: string) {
  await press(name, 'radio');
  await next('Your birthday');
}
