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
    // Or the first query would have to wait for all of onboarding's code.
    Promise.all([import('#app'), import('#onboarding/pairing'), import('.')]),
  );
  runApplication(application);
  await screen.findByRole('heading', { name: heading });
}

/** A toast may show before its action has ended, and until then the page takes no press. */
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
