import { screen, waitFor } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { expect } from 'vitest';

import type { DomainManifest } from '#core/manifest';
import { simulatedPhone } from '#simulator/phone';
import { launch, runApplication } from '#simulator/testing';

import type { ManifestKey } from './navigators/pageTables';

type Additions = Partial<Record<ManifestKey, Partial<DomainManifest>>>;

/** Starts the real application, with some manifests' fields replaced. */
export async function startWith(additions: Additions): Promise<void> {
  const [application, { allManifests }] = await launch(
    async () => [await import('.'), await import('./registry')] as const,
  );
  for (const [key, manifest] of Object.entries(allManifests)) {
    Object.assign(manifest, Reflect.get(additions, key));
  }
  runApplication(application);
}

export async function press(name: string, role = 'button'): Promise<void> {
  await userEvent.click(await screen.findByRole(role, { name }));
}

/** Signs in. The phone's own sign-in page takes a moment to open. */
export async function signIn(accountId: string): Promise<void> {
  const { authentication } = simulatedPhone;
  await press('Sign in');
  await waitFor(() => expect(authentication.isSignInPageOpen()).toBe(true));
  authentication.answerSignIn({ accountId });
}

export function findTabInFront(name: string): Promise<HTMLElement> {
  return screen.findByRole('tab', { name, selected: true });
}

export const findHome = () => findTabInFront('Home');

/** Waits until onboarding has found its place, and shows the page of this name. */
export async function findOnboardingPage(name: string): Promise<void> {
  await screen.findByTestId('onboarding');
  const lastMove = () => simulatedPhone.analytics.events('PAGE_NAVIGATION').at(-1);
  await waitFor(() => expect(lastMove()?.attributes.currentRoute).toBe(name));
}

export async function expectGone(text: string): Promise<void> {
  await waitFor(() => expect(screen.queryByText(text)).toBeNull());
}

/** The common slice of the present run's store. */
export async function readCommonSlice() {
  return (await import('#core/store')).getState().common;
}
