import { act, render } from '@testing-library/react';
import { createElement } from 'react';
import { beforeEach, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { launch } from '#simulator/testing';

import { findTabInFront } from '../app.fixtures';

const { appState, links } = simulatedPhone;

beforeEach(() => simulatedPhone.reset({ paired: true }));

test('a link that brings the first scene of an iPhone opens its page', async () => {
  appState.set('background');
  const { App, initializeApp } = await launch(() => import('#app'));
  // The phone has started the application for the band: no scene, and so no root component.
  initializeApp();
  act(() => links.tap('orvel://main/settings/SettingsPage'));
  render(createElement(App));
  await findTabInFront('Settings');
});
