/*
 * Launches the application once per row of the table, with a simulated build, beta programs,
 * treatment and band, and checks the answer.
 */
import { expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { launch } from '#simulator/testing';

// A debug build is enough by itself. A store build needs a program or treatment T1, and also live
// data that is SUPPORTED, so the last row fails in spite of having both.
test.each([
  ['debug', [], 'C', 'UNKNOWN', true],
  ['store', [], 'C', 'SUPPORTED', false],
  ['store', [], 'T1', 'SUPPORTED', true],
  ['store', ['InternalBeta'], 'C', 'SUPPORTED', true],
  ['store', ['Alpha'], 'C', 'SUPPORTED', true],
  ['store', ['Alpha'], 'T1', 'UNKNOWN', false],
] as const)(
  'a %s build, in %j, treatment %s, live data %s: %s',
  async (build, programs, treatment, liveFitnessData, expected) => {
    // The phone is arranged before `launch` imports the modules, so that code which reads it while
    // loading finds these values.
    simulatedPhone.reset({ signedIn: true });
    simulatedPhone.build.setType(build);
    simulatedPhone.gates.grant({ programs: [...programs] });
    simulatedPhone.experiments.setTreatment('PLAYBACK_RIVUZE_361678', treatment);
    const app = await launch(async () => ({
      ...(await import('#core/store')),
      ...(await import('#platform/configuration')),
      ...(await import('#platform/feature-gates')),
      ...(await import('./isBiometricOverlayEnabled')),
    }));
    app.initializeStatumFromManifests({ common: app.commonManifestStore });
    app.dispatch(app.commonInit());
    app.dispatch(app.commonAccessorySetCapabilities({ liveFitnessData }));
    app.initializeFeatureGateHandler(app.featureGateHandler);

    expect(await app.isBiometricOverlayEnabled()).toBe(expected);
  },
);
