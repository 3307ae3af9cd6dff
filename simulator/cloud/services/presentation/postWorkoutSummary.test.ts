/*
 * Checks which cards follow a workout, given the metadata that the application sends with its
 * request, and that the application can decode each kind. It calls the slot directly, without the
 * service around it.
 */
import { expect, test } from 'vitest';

import { ZPXDeserializer } from '#presentation/schema';

import { simulatedPresentation } from './simulatedPresentation';
import { postWorkoutSummary } from './slots/postWorkoutSummary';

const person = { id: 'person-maya', name: 'Maya' };

/**
 * Cuts the shared beginning and end off the names: `PostWorkoutSummaryPfpWidget` would become
 * `Pfp`.
 */
const cardsFor = (customMetadata: Record<string, string>) =>
  postWorkoutSummary
    .widgets({ person, customMetadata })
    .map(({ name }) => name.replace(/^PostWorkoutSummary|Widget$/g, ''));

test.each([
  [{ activityType: 'Running', isComputerVision: 'false', isPfp: 'false', planType: '' }, []],
  [{ isComputerVision: 'true', isPfp: 'false', planType: 'interactive' }, ['Interactive']],
  [{ isComputerVision: 'true', isPfp: 'true', planType: 'checkIn' }, ['Pfp', 'CheckIn']],
])('the cards fit %j', (metadata, special) => {
  // Cards without one of these beginnings give undefined and are filtered out, so the table names
  // only the cards that depend on the metadata.
  const isSpecial = (name: string) => /^(Interactive|Pfp|CheckIn)/.exec(name)?.[0];
  expect(cardsFor(metadata).map(isSpecial).filter(Boolean)).toEqual(special);
});

test('the application can read all eleven', () => {
  // Asks for all the cards, so that empty metadata leaves none out.
  simulatedPresentation.setPostWorkoutCards('all');
  const cards = postWorkoutSummary.widgets({ person, customMetadata: {} });
  const names = cards.map(
    (card) => ZPXDeserializer.deserializeJson(JSON.stringify(card)).constructor.name,
  );

  expect(names).toEqual(cards.map(({ name }) => `${name}V2`));
  // Equal lists could still hold one card twice; the set shows that there are eleven different
  // ones.
  expect(new Set(names).size).toBe(11);
});
