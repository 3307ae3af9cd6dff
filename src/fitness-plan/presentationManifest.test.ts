import { expect, test } from 'vitest';

import { Homepage, PersonalizedFitnessPlans } from '#presentation/schema';

import { pfpPresentationManifest } from './presentationManifest';

test("the pinned card's renderer takes its own record alone", () => {
  const [definition] = pfpPresentationManifest.widgetTransformers?.() ?? [];
  const { PfpUpNextPinToTopCardV2 } = PersonalizedFitnessPlans;
  expect(definition?.widgetIdentifier).toBe(PfpUpNextPinToTopCardV2.identifier);
  expect(definition?.widgetRenderer(new PfpUpNextPinToTopCardV2({}))).toBeTruthy();
  expect(() => definition?.widgetRenderer(new Homepage.FeedWhatsNewCardV1({}))).toThrow(
    /^cannot handle up next rendering for /,
  );
});
