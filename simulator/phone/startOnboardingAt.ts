import { authentication, band, personAuthentication, storage } from './moduleList';

const PROFILE = {
  birthYear: 1990,
  birthMonth: 4,
  birthDay: 12,
  height: 1.68,
  weight: 62,
  sex: 'Female',
};

/** The steps in their order, each with what the application has stored by the time it shows. */
const STEPS = {
  person() {
    const oobeStartTime = new Date().toISOString();
    storage.set('featureDiscoveryTracker', JSON.stringify({ oobeStartTime }));
    authentication.signIn();
    authentication.forgetPerson();
  },
  birthday() {
    authentication.signIn();
    personAuthentication.endSession();
  },
  height: () => saveProfile('birthYear', 'birthMonth', 'birthDay'),
  weight: () => saveProfile('birthYear', 'birthMonth', 'birthDay', 'height'),
  sex: () => saveProfile('birthYear', 'birthMonth', 'birthDay', 'height', 'weight'),
  'device-selection'() {
    storage.set('oobeProfile', JSON.stringify(PROFILE));
    // From this step on, the person is verified.
    authentication.signIn();
  },
  pairing() {
    storage.set('OOBEDisclaimerAccepted', 'true');
    storage.set('OOBEChosenDeviceName', 'rossel');
    visit('OnboardingPairingWorkflow');
  },
  firmware() {
    band.pair();
    visit('OnboardingOtaWorkflow');
  },
  'put-on-band': () => visit('OnboardingPutOnBandWorkflow'),
  education() {
    storage.set('oobeProfile', JSON.stringify({ ...PROFILE, rosselWrist: 'Left' }));
    visit('OnboardingEducationWorkflow');
  },
  permissions: () => visit('OnboardingPermissionRequestWorkflow'),
  finish: () => visit('OnboardingFinishSetupWorkflow'),
};

export type OnboardingStep = keyof typeof STEPS;

function saveProfile(...fields: (keyof typeof PROFILE)[]): void {
  storage.set('oobeProfile', JSON.stringify(PROFILE, fields));
}

function visit(workflow: string): void {
  storage.set('OnboardingVisitedOOBEWorkflow', workflow);
}

/** Leaves the phone as if the application had been stopped at this step. */
export function startOnboardingAt(step: OnboardingStep | (string & {})): void {
  for (const [name, reach] of Object.entries(STEPS)) {
    reach();
    if (name === step) return;
  }
  throw new Error(`Onboarding has no step "${step}", only: ${Object.keys(STEPS).join(', ')}.`);
}
