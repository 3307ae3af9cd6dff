/*
 * Checks where a request for feedback leads, which is to Previa's form, its installation page or
 * Nordix, and what Previa is told on the way. The treatment, the access and the programs are set
 * before the call, and the simulated phone then lists the forms and links that were opened. The
 * shake test stands last for a reason: listening is remembered in the module and is never switched
 * off, so later tests would share it.
 */
import { beforeEach, expect, test, vi } from 'vitest';

import { simulatedCloud, simulatedSettings, uploadedLogs } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { forgetPerson } from '#simulator/testing';

import { preparePhone, setRouting } from '../feedback.fixtures';
import { initializePreviaFeedbackShakeDetection, sendFeedbackViaPrevia } from '../index';

const { previa, links, gates, steps } = simulatedPhone;

beforeEach(async () => {
  await preparePhone({ paired: true });
  // This deletes the last test's treatments too.
  await forgetPerson();
});

test('the form is told of build, band and person, and the logs follow', async () => {
  expect(await sendFeedbackViaPrevia()).toBe(true);

  const [form] = previa.openedForms();
  expect(form?.directedId).not.toBe('');
  // The pattern (?!null) rejects the word that is written when the band's data are missing.
  expect(form?.metadata).toEqual([
    'Package name: test.simulated.rivuze',
    'Build Type: debug',
    expect.stringMatching(/^Accessory DSN: (?!null)/),
    'Accessory Device Type: C5VJ8R3NZ6HGDE',
    expect.stringMatching(/^Firmware Version: (?!null)/),
    'Person ID: person-maya',
  ]);
  expect(uploadedLogs()).toHaveLength(2);
});

test('signed out, it is Previa without an account, and no experiment is asked', async () => {
  // This replaces the paired phone from beforeEach, so there is no band to describe.
  await preparePhone({});
  // T2 would lead to Nordix if it were asked for, so a Previa form shows that the sign-in is
  // checked first.
  setRouting('T2');
  await sendFeedbackViaPrevia();

  const [form] = previa.openedForms();
  expect(form?.directedId).toBe('');
  expect(form?.metadata.at(-1)).toBe('Firmware Version: null');
  expect(simulatedPhone.experiments.triggers()).toEqual([]);
});

// The first person is in both programs, and alpha wins.
test.each([
  [['Alpha', 'InternalBeta'], 'CalimoAlpha', 'Tarvo'],
  [['InternalBeta'], 'CalimoBeta', 'Belmar'],
  [[], 'Calimo', 'HW Calimo'],
] as const)('the programmes %j report in %s', async (programs, formName, programName) => {
  gates.grant({ programs: [...programs] });
  await sendFeedbackViaPrevia();

  expect(previa.openedForms()).toMatchObject([{ formName, applications: [{ programName }] }]);
});

// Access matters only for T1: C stays with Previa despite it, and T2 goes to Nordix without it.
test.each([
  ['C', true, false],
  ['T1', false, false],
  ['T1', true, true],
  ['T2', false, true],
])('treatment %s, with access %s: Nordix is %s', async (treatment, hasAccess, isNordix) => {
  setRouting(treatment);
  gates.grant({ accessTypes: hasAccess ? ['Nordix'] : [] });

  expect(await sendFeedbackViaPrevia()).toBe(true);
  expect(links.opened()).toEqual(isNordix ? [simulatedSettings.feedbackToolAddress] : []);
  expect(previa.openedForms()).toHaveLength(isNordix ? 0 : 1);
});

test('without Previa its installation page opens, and no log goes up', async () => {
  previa.setInstalled(false);

  expect(await sendFeedbackViaPrevia()).toBe(true);
  expect(links.opened()).toEqual([simulatedSettings.feedbackPreviaInstallationAddress]);
  // The logs go up only after a form has opened, and here none did.
  expect(uploadedLogs()).toEqual([]);
});

test('neither experiment, person nor upload can keep the form from opening', async () => {
  steps.refuse('RivuzeCohortix.getTreatmentAndRecordTrigger');
  steps.refuse('Authentication.getCurrentPersonId');
  simulatedCloud.service('logUpload').refuse(400);

  // The upload fails after the form has opened, and its error is caught, so the result is still
  // true.
  expect(await sendFeedbackViaPrevia()).toBe(true);
  expect(previa.openedForms()[0]?.metadata.at(-1)).toBe('Person ID: None');
  expect(simulatedPhone.metrics.values('LogsUpload', 'PreviaForm.uploadDeviceLogsError')).toEqual([
    1,
  ]);
});

test('shaking opens one form, and only on iOS', async () => {
  // The phone isn't on iOS yet, so this call returns before it marks itself as listening, and the
  // later call can still register.
  initializePreviaFeedbackShakeDetection();
  simulatedPhone.shakeGesture.shake();
  // A form that must not open can't be waited for, so this gives it time to appear.
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(previa.openedForms()).toEqual([]);

  simulatedPhone.platform.set('ios');
  initializePreviaFeedbackShakeDetection();
  simulatedPhone.shakeGesture.shake();
  simulatedPhone.shakeGesture.shake();
  // The logs follow the form, so once they are there the first shake has opened its own.
  await vi.waitFor(() => expect(uploadedLogs()).toHaveLength(2));
  expect(previa.openedForms()).toHaveLength(1);
});
