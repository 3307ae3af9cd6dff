import { act } from '@testing-library/react';
import { useEffect } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';

import { navigate, usePageHandle, usePageParams, type PageHandle } from '#core/navigation';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';
import { toastApi } from '#ui/toasts';

import { startPlanStore } from '../plan.fixtures';
import {
  navigateToBodyScanAndThenBackToFitnessHubPage,
  navigateToMovementAssessmentAndThenBackToFitnessHubPage,
} from './index';

const HUB = 'FitnessHubPage';
const SCAN = 'TwirlCaptureNavigationWrapper';

let front: PageHandle;
let onCaptureEnd: ReturnType<typeof usePageParams<typeof SCAN>>['onCaptureEnd'];
let endAssessment: ReturnType<typeof usePageParams<'BraskSetupPage'>>['assessmentEndCallback'];

function Page() {
  const handle = usePageHandle();
  const scan = usePageParams<typeof SCAN>();
  const assessment = usePageParams<'BraskSetupPage'>();
  useEffect(() => {
    front = handle;
    onCaptureEnd = scan.onCaptureEnd;
    endAssessment = assessment.assessmentEndCallback;
  });
  return null;
}

const NAMES = [HUB, SCAN, 'PFPNotificationArrivalPage', 'BraskSetupPage', 'BraskCapturePage'];
const pages = Object.fromEntries(NAMES.map((name) => [name, { screen: Page }]));

const open = (firstPage: string) =>
  renderPages(pages, firstPage, undefined, {
    beneath: ['HubPageRoute'],
    otherPages: ['PfpMiniResultsPage'],
    keepsStore: true,
  });

const openCapture = () =>
  navigate('BraskCapturePage', { showInstructions: true, assessmentEndCallback: endAssessment });

beforeEach(() => startPlanStore());

test.each([
  [HUB, false],
  ['PFPNotificationArrivalPage', true],
])('from %s a measurement leads to the fitness hub, however it ends', async (from, isReminder) => {
  const { pageNames, pageInFront } = await open(from);
  const atHub = ['HubPageRoute', HUB];

  act(() => navigateToBodyScanAndThenBackToFitnessHubPage(isReminder));
  expect(pageNames()).toEqual([...atHub, SCAN]);
  act(() => front.goBack());
  expect(pageNames(), 'left before the camera').toEqual(atHub);

  const onComplete = vi.fn<() => void>();
  for (const outcome of ['canceled', 'completed'] as const) {
    act(() => navigateToBodyScanAndThenBackToFitnessHubPage(false, onComplete));
    expect(onComplete).not.toHaveBeenCalled();
    act(() => onCaptureEnd?.(outcome, front));
    expect(pageNames()).toEqual(atHub);
  }
  expect(onComplete).toHaveBeenCalledOnce();
  const told = () =>
    simulatedPhone.analytics.events('WORKFLOW').map(({ attributes }) => attributes.eventAction);
  await vi.waitFor(() => expect(told()).toEqual(['START', 'START', 'CANCEL', 'START', 'END']));

  const assess = (status: 'canceled' | 'error' | 'completed') => {
    act(() => navigateToMovementAssessmentAndThenBackToFitnessHubPage());
    act(openCapture);
    expect(pageNames()).toEqual([...atHub, 'BraskSetupPage', 'BraskCapturePage']);
    act(() => endAssessment({ status, sessionIdToWaitFor: 'session', navigation: front }));
  };
  assess('canceled');
  expect(pageNames()).toEqual(atHub);
  assess('error');
  expect(pageNames()).toEqual(atHub);
  assess('completed');
  expect(toastApi.get().toast).toMatchObject([{ toastID: 'error_toast_movement_assessment' }]);
  toastApi.pop();
  expect(pageInFront()).toEqual({
    name: 'PfpMiniResultsPage',
    params: { sessionIdToWaitFor: 'session' },
  });
});

test('before "BETA 3" an assessment ends on the hub', async () => {
  await startPlanStore('BETA 2');
  const { pageNames } = await open('PFPNotificationArrivalPage');
  act(() => navigateToMovementAssessmentAndThenBackToFitnessHubPage(true));
  act(openCapture);
  act(() => endAssessment({ status: 'completed', navigation: front }));
  expect(pageNames()).toEqual(['HubPageRoute', HUB]);
});
