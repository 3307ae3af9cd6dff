import { act, fireEvent, screen, waitFor, within } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import { dispatch, getActionCreators } from '#core/store';
import { getCarouselDataFromRelatedLabsConfig, getLabDomain } from '#programs/base';
import { loadRelatedLabs } from '#programs/data';
import { simulatedCloud } from '#simulator/cloud';

import { startProgramsStore } from '../../programs.fixtures';
import { createCard, show } from '../cards.fixtures';
import { ContentCarousel, CustomCarousel, RelatedLabsWidget } from '../index';

const catalog = simulatedCloud.service('programCatalog');
const ROW_WIDTH = 20 * 306;
const SLEEP = [{ type: 'Domain', value: 'SLEEP' }];
const pagesAskedFor = () =>
  catalog.requests().filter(({ body }) => body.includes('paginationToken')).length;

const cards = ['a', 'b', 'c', 'd'].map((contentId) => createCard({ contentId, title: contentId }));
const openCard = (name: RegExp) => fireEvent.click(screen.getByRole('button', { name }));

/** Gives the row a layout, and scrolls it to a place. */
async function scrollTo(scrollLeft: number) {
  const row = within(screen.getByTestId('lab-carousel-test')).getAllByRole('button')[0];
  let element = row?.parentElement;
  while (element && getComputedStyle(element).overflowX !== 'auto') element = element.parentElement;
  if (!element) throw new Error('There is no row.');
  // Tests have no layout, so the list gets these sizes.
  Object.defineProperty(element, 'scrollWidth', { configurable: true, value: ROW_WIDTH });
  fireEvent.scroll(element, { target: { scrollLeft } });
  await act(() => new Promise((resolve) => setTimeout(resolve, 600)));
}

beforeEach(startProgramsStore);

test('the caller hears of a press first, and may open something else', async () => {
  const calls: string[] = [];
  const { pageInFront } = await show(
    <CustomCarousel
      cardsData={cards}
      embeddedPageName="Test"
      carouselCardOnPressAdditionalAction={({ contentId }) => calls.push(`pressed ${contentId}`)}
      carouselCardOnPressOverride={({ contentId }) => calls.push(`opened ${contentId}`)}
    />,
  );

  openCard(/^a,/);
  expect(calls).toEqual(['pressed a', 'opened a']);
  expect(pageInFront().name).toBe('Page');
});

test('a card that is seen again isn’t a first view', async () => {
  const seen = vi.fn();
  await show(
    <CustomCarousel
      cardsData={cards}
      embeddedPageName="Test"
      logContentInView={({ contentId }, isFirst, index) => seen(contentId, isFirst, index)}
    />,
  );

  await scrollTo(1);
  await scrollTo(600);
  await scrollTo(0);
  expect(seen.mock.calls.filter(([contentId]) => contentId === 'a')).toEqual([
    ['a', true, 0],
    ['a', false, 0],
  ]);
});

test('the end of the row brings the next page, also after a failure', async () => {
  await loadRelatedLabs(['SLEEP']);
  catalog.refuse(400);
  await show(<RelatedLabsWidget domains={['SLEEP']} />);
  await scrollTo(ROW_WIDTH - 390);
  const tryAgain = await screen.findByRole('button', { name: /try again/i });
  expect(screen.getAllByRole('button', { name: /^Save / }).length).toBeGreaterThan(0);

  const before = pagesAskedFor();
  catalog.recover();
  fireEvent.click(tryAgain);
  await waitFor(() => expect(screen.queryByRole('button', { name: /try again/i })).toBeNull());
  expect(pagesAskedFor()).toBeGreaterThan(before);
  await waitFor(() =>
    expect(getCarouselDataFromRelatedLabsConfig(getLabDomain(), SLEEP)?.length).toBeGreaterThan(20),
  );
});

test('after a failure they can be asked for again', async () => {
  catalog.refuse(400);
  await show(<RelatedLabsWidget domains={['SLEEP']} />);
  const tryAgain = await screen.findByRole('button', { name: /try again/i });

  catalog.recover();
  fireEvent.click(tryAgain);
  await screen.findAllByRole('button', { name: /^Save / });
});

test('a carousel of recipes shows nothing else, and takes no room without any', async () => {
  const carousel = (value: string) => (
    <ContentCarousel
      contentDomains={['NUTRITION']}
      contentTypes={['RECIPE']}
      filterParams={[{ type: 'COURSE_TYPE', value }]}
      carouselLocation="QuickAdd"
      carouselName="salads"
      title={value}
    />
  );
  await show(
    <>
      {carousel('SALAD')}
      {carousel('NONE')}
    </>,
  );

  const [salad] = await screen.findAllByRole('button', { name: / recipe$/ });
  expect(salad).toBeDefined();
  await waitFor(() => expect(document.querySelectorAll('img').length).toBeGreaterThan(0));
  expect(screen.queryByText('NONE')).toBeNull();
});

test('cards stay on the page when the slice has let go of them', async () => {
  await loadRelatedLabs(['SLEEP']);
  await show(<RelatedLabsWidget domains={['SLEEP']} />);
  const count = screen.getAllByRole('button', { name: /^Save / }).length;

  act(() => dispatch(getActionCreators().updateRelatedLabsConfigs(new Map())));
  expect(screen.getAllByRole('button', { name: /^Save / }).length).toBeGreaterThanOrEqual(count);
});
