/*
 * Checks that gates which differ from those of a page are fetched again, but only once for each
 * gate.
 */
import { expect, test } from 'vitest';

import { getFeatureTreatments } from '#platform/configuration';
import { gatesOf, simulatedCloud } from '#simulator/cloud';

import { startProgramsStore } from '../../programs.fixtures';
import { synchronizeFeatureGates } from './featureGates';

const GATE = 'VerrinHomeFeedCards';
const gating = simulatedCloud.service('gating');

test('a page that was made for other gates has the phone fetch them again, once', async () => {
  await startProgramsStore();
  gatesOf().setTreatment(GATE, 'C');
  const features = [{ name: GATE }];
  await getFeatureTreatments({ features });
  await synchronizeFeatureGates({ [GATE]: false });
  // Counted after a comparison that agrees: treatment C isn't the launched one, which matches
  // `false`, so the gate isn't noted as refreshed.
  const asked = gating.requests().length;

  gatesOf().setTreatment(GATE, 'T1');
  await synchronizeFeatureGates({ [GATE]: true });
  expect((await getFeatureTreatments({ features })).treatmentData).toEqual({ [GATE]: 'T1' });
  // Differs from T1 again, but the gate was already refreshed, so no request follows.
  await synchronizeFeatureGates({ [GATE]: false });
  expect(gating.requests()).toHaveLength(asked + 1);
});
