import { screen } from '@testing-library/react';
import { vi } from 'vitest';

import {
  deviceInformationHandler,
  initializeDeviceInformationHandler,
} from '#connectivity/devices';
import { nocturoManifest } from '#manifest/bedside';
import { orvelDeviceAlarmsManifest } from '#manifest/bedside/alarm-pages';
import { OOBEContextProvider, WorkflowName } from '#onboarding/progress';
import { renderPages } from '#simulator/testing';

import { joinHome, press, see } from '../flow/setUp.fixtures';

export { joinHome, pass, press, see } from '../flow/setUp.fixtures';

/** Opens the set-up as a step of onboarding: over device selection, or alone after a restart. */
export async function openWorkflow({ isAlone = false } = {}) {
  if (!vi.isFakeTimers()) vi.useFakeTimers();
  initializeDeviceInformationHandler(deviceInformationHandler);
  const onComplete = vi.fn<(name: string) => void>();
  const { createWorkflow } = nocturoManifest.setupWorkflows.NocturoOobeWorkflow;
  const pages = { Workflow: { screen: createWorkflow({ onComplete }).getNavigator() } };
  const view = await renderPages(pages, 'Workflow', undefined, {
    slices: { nocturoDomain: nocturoManifest, orvelDeviceAlarmsDomain: orvelDeviceAlarmsManifest },
    beneath: isAlone ? [] : [WorkflowName.deviceSelection],
    otherPages: [WorkflowName.deviceSelection, 'SettingsHelpPage'],
    providers: [OOBEContextProvider],
  });
  return { ...view, onComplete };
}

/** Goes from the first page to the wake-up time. */
export async function connectDevice(side = 'Left') {
  await press(side);
  for (const title of ['Put it beside your bed', 'Keep it close', 'Turn it toward you']) {
    await see(title);
    await press('Next');
  }
  await see('Plug it in');
  await press('Next');
  await joinHome();
  await see('When do you get up?');
}

export async function reachFirstAlarm() {
  await connectDevice();
  await press('Next');
  await see('Your first alarm');
  await see('Turn on alarm');
}

export const isShown = (text: string | RegExp) => screen.queryAllByText(text).length > 0;
