import { fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { Authentication } from '#platform/authentication';
import { rivuzePresentationClient } from '#presentation/client';
import { corePresentationManifest } from '#presentation/manifests';
import { Core, Discover } from '#presentation/schema';
import { simulatedCloud, simulatedPresentation } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

import { DomainDetailPage } from './manifest';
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
    otherPages: ['Program', 'Browse'],
  });
}

const findButton = (name: string | RegExp) => screen.findByRole('button', { name });

beforeEach(async () => {
  simulatedPhone.reset({ signedIn: true });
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
