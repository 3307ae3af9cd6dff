/*
 * Checks that the detail page of a single sleep session decodes section by section, and that its
 * button leads to the player with the right content. The session is chosen by `singlesId` in the
 * metadata.
 */
import { expect, test } from 'vitest';

import { NavigationAction } from '#presentation/manifests';
import { Discover, ZPXDeserializer } from '#presentation/schema';

import { sleepSinglesDetails } from './slots/sleepSinglesDetails';

const person = { id: 'person-maya', name: 'Maya' };

/**
 * Goes through JSON text, so the deserializer sees the sections as they would be sent.
 */
const sectionsOf = (singlesId: string) =>
  sleepSinglesDetails
    .widgets({ person, customMetadata: { singlesId } })
    .map((widget) => ZPXDeserializer.deserializeJson(JSON.stringify(widget)));

test('the application can read each section, and the button plays the session', () => {
  const sections = sectionsOf('mind-the-square');
  expect(sections.map(({ constructor }) => constructor.name)).toEqual([
    'DetailPageHeroImageWithButtonV5',
    'DetailPageContentTitleV5',
    'GoalDisplayV1',
    'DetailPageTagListV5',
    'DetailPageProviderAttributionV5',
    'DetailPageShadedSectionHeaderV5',
    'DetailPageStyledMarkdownV5',
  ]);

  const [hero] = sections;
  // Narrows the type, so that `navigateAction` can be read below.
  if (!(hero instanceof Discover.DetailPageHeroImageWithButtonV5)) throw new Error('No button.');
  // Converts the decoded action with the application's own code, so the test covers the options
  // that the player page gets. Only the fields named here are compared.
  expect(NavigationAction.fromNavigateToPage(hero.navigateAction)).toMatchObject({
    navigateToPage: 'SinglesStaticInProgressPage',
    navigateOptions: {
      contentId: 'mind-the-square',
      playlist: [{ title: 'The square' }],
      createHealthSessionRequest: { contentType: 'MINDFULNESS_SINGLE' },
    },
  });
  // An unknown session gives an empty page instead of an error.
  expect(sectionsOf('of-nobody')).toEqual([]);
});
