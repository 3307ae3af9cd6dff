/*
 * Renders the home cards and checks what reaches the outside: accessible buttons, text, the page
 * in front, video players and recorded analytics events. The press tests share two mock handlers,
 * one that must run and one that must not, and these are cleared before each test. Timers are
 * fake, so tests that wait for navigation, playback or impressions call settle() after a press and
 * before they look at the result.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import type { ReactElement } from 'react';
import { Text } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';

import { mediaAddresses } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

import { attributesOf, placeEverythingAt, settle } from './cards.fixtures';
import {
  RivuzeDomainHubCard,
  RivuzeDomainHubCardFtue,
  RivuzeDomainHubMetric,
  RivuzeDomainIngress,
  RivuzeFeedCard,
  RivuzeFeedContentCards,
  RivuzeFeedScheduledCard,
  RivuzeFeedScheduledVideoCard,
  RivuzeFeedSinglePromoCard,
  RivuzePinnedMetricCard,
  RivuzeReminderCard,
  type MetricValueAndUnit,
} from './index';

/**
 * In a row of the press table, the handler under test is `wanted`, and a competing handler on the
 * same card is `other`.
 */
const [wanted, other] = [vi.fn(), vi.fn()];
/**
 * Finds the button by its accessible name, so a press also proves that the role and label exist.
 * getByRole throws when no button matches or when several do, which catches a second button of the
 * same name.
 */
const press = (name: string | RegExp) => fireEvent.click(screen.getByRole('button', { name }));

beforeEach(() => {
  // settle() advances the fake clock, so it depends on this call. With shouldAdvanceTime the clock
  // also moves along with real time, so code that waits on a timer without settle() can still
  // finish.
  vi.useFakeTimers({ shouldAdvanceTime: true });
  // The mocks live at module level. Without this, calls from an earlier test would count in the
  // exact call checks below.
  vi.clearAllMocks();
});

/**
 * The props that the first-use rows have in common. A row adds its handlers, and the link text
 * "Go" is the name that gets pressed.
 */
const ftue = { header: 'Sleep', ftueImage: null, message: '', ctaText: 'Go' };

// Columns are the test's name, the accessible name of the button to press, and the card. Where a
// card has two handlers, the row decides which of them has to win.
test.each<[string, string, ReactElement]>([
  [
    'a card without a link is one button',
    'Go',
    <RivuzeFeedCard key="" title="Go" onPress={wanted} />,
  ],
  [
    "a promo's link is the card's press",
    'Go',
    <RivuzeFeedSinglePromoCard key="" footerLinkText="Go" onPress={wanted} onFooterPress={other} />,
  ],
  [
    'a dimmed link still works',
    'Go',
    <RivuzeFeedSinglePromoCard
      key=""
      footerLinkText="Go"
      footerLinkDisabled
      onFooterPress={wanted}
    />,
  ],
  [
    'the overflow button has its own',
    'More',
    <RivuzeFeedSinglePromoCard
      key=""
      hideFooterOverflow={false}
      onOverFlowPress={wanted}
      onPress={other}
    />,
  ],
  [
    "a reminder's words",
    'Go',
    <RivuzeReminderCard
      key=""
      titleText="Go"
      onPressCardLeft={wanted}
      onPressCardRight={other}
      showRightPlayButton
    />,
  ],
  [
    "a reminder's picture",
    'Play: Go',
    <RivuzeReminderCard
      key=""
      titleText="Go"
      onPressCardLeft={other}
      onPressCardRight={wanted}
      showRightPlayButton
    />,
  ],
  [
    'a figure in a hub card',
    'Go',
    <RivuzeDomainHubCard key="" header="Sleep" onPress={other}>
      <RivuzeDomainHubMetric label="Go" onPress={wanted} />
    </RivuzeDomainHubCard>,
  ],
  [
    'a first-use link',
    'Go',
    <RivuzeDomainHubCardFtue key="" {...ftue} onPress={other} ctaOnPress={wanted} />,
  ],
  [
    'a first-use link without its own',
    'Go',
    <RivuzeDomainHubCardFtue key="" {...ftue} onPress={wanted} />,
  ],
  [
    'a first-use row',
    'Tone Get started',
    <RivuzeDomainIngress key="" ingressText="Tone" ftue onPress={wanted} />,
  ],
])('a press runs one handler: %s', (_, name, element) => {
  const { container } = render(element);
  press(name);

  // One call with an empty argument list. This fails on a second call, and also when the press
  // event leaks through to the caller's handler.
  expect(wanted.mock.calls).toEqual([[]]);
  expect(other).not.toHaveBeenCalled();
  // A button inside a button can't be reached properly by screen readers, so the card's surface
  // must give up the role when it holds a button of its own.
  expect(container.querySelector('[role=button] [role=button]')).toBeNull();
});

// The expected text is the parts in document order. A single column goes before or after the
// texts, while two columns follow them, hence "TitleBodyLRHero".
test.each([
  [{}, 'TitleBodyHero'],
  [{ columnConfig: 'Full' }, 'TitleBodyHero'],
  [{ leftColumn: <Text>L</Text> }, 'LTitleBodyHero'],
  [{ rightColumn: <Text>R</Text> }, 'TitleBodyRHero'],
  [{ leftColumn: <Text>L</Text>, rightColumn: <Text>R</Text> }, 'TitleBodyLRHero'],
] as const)('each part of a feed card shows once, in layout %#', (columns, text) => {
  const { container } = render(
    <RivuzeFeedCard title="Title" hero={<Text>Hero</Text>} {...columns}>
      <Text>Body</Text>
    </RivuzeFeedCard>,
  );
  // An exact match on the whole text catches a part that is missing, doubled or in the wrong
  // place.
  expect(container.textContent).toBe(text);
  // Without a handler or a link, the card must not present itself as a button.
  expect(screen.queryByRole('button')).toBeNull();
});

const navigationAction = { text: 'Read', navigateToPage: 'Story', navigateOptions: { id: 7 } };
const videoPlayList = [{ mediaId: 'a', file: mediaAddresses.clip('sunrise') }];

/**
 * Puts the element on a Home page and registers Story, so that an action has a page to go to.
 */
function showOnPage(element: ReactElement) {
  return renderPages({ Home: { screen: () => element } }, 'Home', {}, { otherPages: ['Story'] });
}

test('a scheduled card opens the page of its action', async () => {
  const page = await showOnPage(
    <RivuzeFeedScheduledCard headerText="New" navigationAction={navigationAction} />,
  );
  fireEvent.click(screen.getByText('New'));
  await settle();

  expect(page.pageInFront()).toEqual({ name: 'Story', params: { id: 7 } });
});

test('a scheduled video waits for its button, and opens the page by the overflow button', async () => {
  const page = await showOnPage(
    <RivuzeFeedScheduledVideoCard headerText="New" {...{ navigationAction, videoPlayList }} />,
  );
  // A function, because the players have to be read again after each press.
  const playing = () => simulatedPhone.video.players().filter(({ paused }) => !paused);
  fireEvent.click(screen.getByText('New'));
  await settle();
  expect(playing()).toHaveLength(0);

  press(/^Play/);
  await settle();
  expect(playing()).toHaveLength(1);
  expect(page.pageInFront().name).toBe('Home');

  press('More');
  await settle();
  expect(page.pageInFront().name).toBe('Story');
});

/**
 * Both items have handlers, so pressing Nap in the carousel also shows that its neighbour's
 * handler stays quiet.
 */
const walk = { key: 'walk', title: 'Walk', onPress: other };
const nap = {
  key: 'nap',
  title: 'Nap',
  onPress: wanted,
  domainOverrideMetadata: { analyticsMetadata: { domainName: 'Programs', pageId: undefined } },
};

// The last column holds what differs by place. Nap is at index 1 in the carousel, so its
// horizontalPosition is reported as '2'. Alone, it has no position to check.
test.each([
  ['alone', [nap], true, { merchandiseStatus: '1' }],
  ['in a carousel', [walk, nap], false, { merchandiseStatus: '0', horizontalPosition: '2' }],
])(
  'a content item is seen and pressed under its own name, %s',
  async (_, items, isMerchandised, own) => {
    // This comes before the render so that the first measurements already find the items in view,
    // 100 from the top.
    placeEverythingAt(100);
    render(<RivuzeFeedContentCards carouselData={items} isMerchandised={isMerchandised} />);
    press('Nap');
    await settle();

    // The item overrides domainName, but its pageId is undefined, and the card's 'Homepage' is
    // expected to remain.
    const named = {
      objectName: 'nap',
      objectValue: 'Nap',
      domainName: 'Programs',
      pageId: 'Homepage',
      ...own,
    };
    expect(wanted).toHaveBeenCalledOnce();
    expect(attributesOf('INTERACTION')).toMatchObject([named]);
    // Only the last impression is compared, since earlier ones may have been recorded.
    expect(attributesOf('IMPRESSION').at(-1)).toMatchObject({ ...named, isVisible: '1' });
  },
);

test('without items there is no card', () => {
  const { container } = render(<RivuzeFeedContentCards headerText="Featured" carouselData={[]} />);
  expect(container.children).toHaveLength(0);
});

// Durations are in milliseconds: 24,900,000 is 415 minutes, which reads as 6 h 55 m. A zero is a
// real value and shows as 0, except while loading, when the tile stays blank. A value other than
// zero stays visible during loading, as the 18 points do.
test.each<[MetricValueAndUnit, boolean, string]>([
  [{ value: 24_900_000, unit: 'DURATION' }, false, '6 h 55 m'],
  [{ value: 58, unit: 'HEART_RATE' }, false, '58 bpm'],
  [{ value: 12345, unit: 'NONE' }, false, '12,345'],
  [{ value: 4, unit: { suffix: 'x' } }, false, '4 x'],
  [{ value: 9, unit: 'EMPTY' }, false, '--'],
  [{ value: 0, unit: 'COUNT' }, false, '0'],
  [{ value: 0, unit: 'COUNT' }, true, ''],
  [{ value: 18, unit: 'POINTS' }, true, '18 pts'],
])('a tile with %j, loading %s, reads "%s"', (metric, isLoading, text) => {
  const { container } = render(
    <RivuzePinnedMetricCard footerLabel="" metricValueAndUnit={metric} isLoading={isLoading} />,
  );
  expect(container.textContent).toBe(text);
});
