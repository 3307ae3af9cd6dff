import { act, screen } from '@testing-library/react';
import type { ComponentProps } from 'react';
import { vi } from 'vitest';

import { initializeFeatureGateHandler } from '#platform/configuration';
import { featureGateHandler } from '#platform/feature-gates';
import { Ethnicity } from '#platform/health-data';
import {
  simulatedBodyScan,
  simulatedCloud,
  simulatedHealthData,
  storedObjects,
} from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';
import { toastApi } from '#ui/toasts';

import { rivuzeVbcManifest } from '../../manifest';
import { PivotCapturePage } from './index';

const { angle, camera, files, sounds } = simulatedPhone;

const MAYA = {
  age: 34,
  sex: 'female',
  ethnicity: Ethnicity.White,
  weightInKg: 61.5,
  heightInCm: 168,
} as const;

/** What the page says at each stage, in order. */
export const STAGES = {
  aligning: /Keep it here/,
  detecting: /Step back/,
  countdown: /the scan starts/,
  turning: /Turn as the voice says/,
  computing: /Working out your result/,
} as const;

export type Stage = keyof typeof STAGES;

export async function pass(seconds: number) {
  for (let left = seconds * 10; left > 0; left -= 1) {
    await act(() => vi.advanceTimersByTimeAsync(100));
    // Loading code takes no time on the phone's clock.
    if (left % 10 === 0) await vi.dynamicImportSettled();
  }
}

/** Lets time pass until the condition is met. */
export async function until(isSo: () => boolean, seconds = 30) {
  for (let left = seconds * 10; left > 0; left -= 1) {
    if (isSo()) return;
    await pass(0.1);
    if (left % 10 === 0) await vi.dynamicImportSettled();
  }
  throw new Error(`After ${seconds} s it still isn't so: ${isSo.toString()}`);
}

export const untilSaid = (text: RegExp, seconds?: number) =>
  until(() => screen.queryByText(text) !== null, seconds);

type Props = ComponentProps<typeof PivotCapturePage>;

/** Opens the capture above the hub. It needs fake timers. */
export async function openCapture(props: Partial<Props> = {}, causeTrouble = () => {}) {
  simulatedPhone.reset({ signedIn: true });
  initializeFeatureGateHandler(featureGateHandler);
  while (toastApi.get().toast.length > 0) toastApi.pop();
  simulatedPhone.permissions.set('camera', 'granted');
  // This takes longer than the rest of the turn.
  simulatedBodyScan.setComputing({ takesMs: 5000 });
  causeTrouble();
  const Page = () => <PivotCapturePage userProfile={MAYA} reviewSetup={() => {}} {...props} />;
  return renderPages({ Page: { screen: Page } }, 'Page', undefined, {
    beneath: ['Home', 'Hub'],
    otherPages: ['VBCResultPageNavigationWrapper', 'SettingsHelpPage'],
    slices: { vbcDomain: rivuzeVbcManifest },
  });
}

/** Lists what must not go on or be left after a capture without a result. */
export const remains = () => ({
  camera: camera.status(),
  isAngleWatched: angle.isWatched(),
  sound: sounds.current(),
  files: files.paths(),
  pictures: storedObjects().filter(({ contentType }) => contentType !== 'application/json'),
  scans: simulatedHealthData.bodyScansOf('person-maya'),
});

export const NOTHING_REMAINS: ReturnType<typeof remains> = {
  camera: 'off',
  isAngleWatched: false,
  sound: null,
  files: [],
  pictures: [],
  scans: [],
};

/** Lists what the sessions were told about their end, in the order in which it was sent. */
export function toldEnds(): unknown[] {
  return simulatedCloud
    .service('bodyScan')
    .requests()
    .filter(({ method }) => method === 'PATCH')
    .flatMap(({ body }) => JSON.parse(body ?? '{}').sessionStatus ?? []);
}
