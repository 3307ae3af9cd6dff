import { fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { Authentication } from '#platform/authentication';
import { rivuzePresentationClient } from '#presentation/client';
import { corePresentationManifest } from '#presentation/manifests';
import { Core, Discover } from '#presentation/schema';
import { simulatedCloud, simulatedPresentation, simulatedProgramCatalog } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

import { MAYA, startProgramsStore } from '../programs.fixtures';
import DomainDetailPage from './detail-page/DomainDetailPage';
import { discoverPresentationManifest } from './presentationManifest';

const SLOT = { pageId: 'SleepSinglesDetails', slotName: 'DetailPageContent' };
const service = simulatedCloud.service('presentation');

const action = (text: string, navigateToPage: string) =>
  new Core.NavigateToPageActionV3({
    text,
    navigateToPage,
    navigateOptions: new Map([['from', text]]),
  });

const cards = [
  new Discover.ContentCardV3({
    title: 'Morning walks',
    subTitle: ['Beginner'],
    duration: new Discover.DiscoverDurationV1({ description: '7 days' }),
    badge: Discover.BadgeV1.fromStringValue('InProgress'),
    image: 'https://media.invalid/walk',
    contentIdentifier: new Discover.ContentIdentifierV1({ contentId: 'walks' }),
    navigateAction: action('walk', 'Program'),
  }),
  new Discover.BrandedContentCardV2({ title: 'Leads nowhere', navigateAction: action('', '') }),
];

function open(params: object = { ...SLOT, requestCustomMetadata: { singlesId: 's1' } }) {
  const pages = { MyLabsDomainDetailPage: { screen: DomainDetailPage } };
  return renderPages(pages, 'MyLabsDomainDetailPage', params, {
    otherPages: ['Program', 'Browse', 'SinglesStaticInProgressPage'],
    keepsStore: true,
  });
}

const findButton = (name: string | RegExp) => screen.findByRole('button', { name });

beforeEach(async () => {
  await startProgramsStore();
  await Authentication.invalidateTokenCache();
  await rivuzePresentationClient.initialize([
    discoverPresentationManifest,
    corePresentationManifest,
  ]);
});

test('a carousel shows its cards, and each that has a page opens it', async () => {
  simulatedPresentation.place(SLOT, [new Discover.ContentCarouselV3({ title: 'More', cards })]);
  const { pageInFront } = await open();

  const walks = await findButton('Morning walks 7 days · Beginner');
  expect(screen.getByText('In progress')).toBeDefined();
  expect(screen.getByText('Leads nowhere').closest('[role=button]')).toBeNull();
  expect(service.requests().at(-1)?.body).toContain('"singlesId":"s1"');

  fireEvent.click(walks);
  await waitFor(() => expect(pageInFront()).toEqual({ name: 'Program', params: { from: 'walk' } }));
  await waitFor(() =>
    expect(simulatedPhone.analytics.events('INTERACTION')).toMatchObject([
      { attributes: { contentId: 'walks', horizontalContainerName: 'More' } },
    ]),
  );
});

test("the header's link opens its page, and an invalid one costs that carousel alone", async () => {
  simulatedPresentation.place(SLOT, [
    new Discover.ContentCarouselV7({
      title: 'Invalid',
      cards,
      rightHeaderNavigationAction: action('a', ''),
    }),
    new Discover.ContentCarouselV7({ title: 'Without', cards }),
    new Discover.ContentCarouselV7({
      title: 'With',
      cards,
      rightHeaderNavigationAction: action('See all', 'Browse'),
    }),
  ]);
  const { pageInFront } = await open();

  const link = await findButton('See all');
  expect(screen.getAllByRole('heading', { level: 3 }).map((one) => one.textContent)).toEqual([
    'Without',
    'With',
  ]);
  fireEvent.click(link);
  await waitFor(() => expect(pageInFront().name).toBe('Browse'));
});

test('a card is saved without being opened, if the catalog can find its content again', async () => {
  const contentIdentifier = new Discover.ContentIdentifierV1({
    contentId: 'sleep-shore',
    contentVersionId: '3',
    contentType: Discover.ContentTypeV6.fromStringValue('SleepSingle'),
  });
  const shore = new Discover.ContentCardV3({
    title: 'The shore',
    contentIdentifier,
    navigateAction: action('shore', 'Program'),
  });
  simulatedPresentation.place(SLOT, [
    new Discover.ContentCarouselV3({ title: 'More', cards: [...cards, shore] }),
  ]);
  const { pageInFront } = await open();

  fireEvent.click(await findButton('Save The shore'));
  await waitFor(() =>
    expect(simulatedProgramCatalog.savedCardsOf(MAYA)).toMatchObject([
      { contentId: 'sleep-shore' },
    ]),
  );
  await findButton('Saved: The shore');
  expect(pageInFront().name).toBe('MyLabsDomainDetailPage');
});

test("a short session's page has all its sections, and its button plays it", async () => {
  const { pageInFront } = await open({
    ...SLOT,
    requestCustomMetadata: { singlesId: 'sleep-shore' },
  });

  await screen.findByRole('heading', { level: 2, name: 'By the sea' });
  expect(screen.queryByText('New')).toBeNull();
  screen.getByRole('heading', { level: 2, name: 'How it helps' });
  fireEvent.click(screen.getByTestId('attribution-wrapper'));
  await waitFor(() =>
    expect(simulatedPhone.analytics.events('INTERACTION').at(-1)?.attributes).toMatchObject({
      objectName: 'labs_domain_detail_page_attribution',
      contentId: 'sleep-shore',
      contentVersionId: '3',
    }),
  );

  const play = await findButton('Play');
  simulatedPhone.clock.set('2025-06-13T22:30');
  fireEvent.click(play);
  await waitFor(() =>
    expect(pageInFront()).toMatchObject({
      name: 'SinglesStaticInProgressPage',
      params: {
        contentId: 'sleep-shore',
        createHealthSessionRequest: {
          contentId: 'sleep-shore',
          startDateTime: expect.stringMatching(/^2025-06-13T20:30/),
        },
      },
    }),
  );
});

test('after a failure the page can be tried again, and says when there is nothing', async () => {
  service.refuse(400);
  await open();
  const tryAgain = await findButton(/try again/i);

  service.recover();
  fireEvent.click(tryAgain);
  await screen.findByText('Nothing here');
});

test.each([
  ['only widgets that fail', SLOT],
  ['no slot among its parameters', { pageId: 7 }],
])('with %s the page shows an error', async (_, params) => {
  simulatedPresentation.place(SLOT, [new Discover.ContentCarouselV1({ title: 'Old', cards })]);
  await open(params);

  await screen.findByRole('alert');
});
