/*
 * Defines the scenarios a developer can choose, each as a description and a function that gives
 * one script per domain. A script maps card names to loaders, which receive the `run` of their
 * showing and read or raise its `loadCount` to behave differently from load to load. Exactly one
 * loader per script should count, and it has to run before those that read the count. Small
 * loaders used by several scenarios are shared at the top, which works because the count lives in
 * the run and not in them.
 */
import { RELOAD_ORIGIN } from '#home/feed';
import { ONE_SECOND_MS, sleep } from '#platform/utilities';

import { atOnce, type Run, type Script } from './createProvider';
import { defaultScript } from './defaultScript';
import * as news from './fakeNews';
import * as promotions from './fakePromotions';
import { CALORIES_TILE, getFakeTile, STEPS_TILE } from './fakeTiles';
import { FAKE_CARDS } from './registration';

/** What a scenario can use of the page that plays it. */
export interface Stage {
  requestFeedReload: (request: { domain: string }) => void;
  /** How late the domain of "DomainDelayedRegister" is. */
  registerDelayMs: number;
}

interface Scenario {
  description: string;
  /** Gives a script for each domain. */
  getScripts: (stage: Stage) => Script[];
}

/**
 * Returns the new count, so a loader can count and decide in one expression: the first load gives
 * 1.
 */
const countLoad = (run: Run) => (run.loadCount += 1);

const activityEducation = atOnce(promotions.getActivityEducationCardsData);

/**
 * Also does the counting for the scripts that contain it, so removing it from a script stops the
 * tiles and cards that depend on later loads.
 */
const walk = atOnce((run) => {
  countLoad(run);
  return news.getFirstWalkSummaryFeedCardData();
});

/**
 * A fake domain. A registered key belongs to one domain, so further domains register only what they
 * load.
 */
function domainOf(name: string, cards: Script['cards'] = {}, delayMs = 0): Script {
  return {
    name,
    cards,
    async *register() {
      if (delayMs > 0) await sleep(delayMs);
      // Picks the entries of `FAKE_CARDS` whose names the script loads; the empty list drops the
      // others. The order stays that of the table, whatever the order in `cards`.
      yield Object.entries(FAKE_CARDS).flatMap(([cardName, card]) =>
        cardName in cards ? card : [],
      );
    },
  };
}

export const scenarios = {
  Default: {
    description: 'Cards of every kind, over ten seconds',
    getScripts: () => [defaultScript],
  },

  SingleDynamicCardDelayed: {
    description: 'The walk takes six seconds at its first load',
    getScripts: () => [
      {
        tiles: 'default',
        cards: {
          activityEducation,
          // Only the first load waits six seconds. From the second on, the walk comes without
          // delay.
          async *walk(run) {
            if (countLoad(run) <= 1) await sleep(6 * ONE_SECOND_MS);
            yield news.getFirstWalkSummaryFeedCardData();
          },
        },
      },
    ],
  },

  MissingMetricTiles: {
    description: 'Two tiles of four, which never finish loading',
    // There are no cards to count the load, so the steps tile does it and the calories tile only
    // reads the result; steps must therefore load first. Both ask for the `cached` state alone,
    // which keeps `isLoading` true: no value at load 1, then 12,345 and 2984 from load 2.
    getScripts: () => [
      {
        tiles: {
          [STEPS_TILE]: atOnce((run) => getFakeTile(STEPS_TILE, countLoad(run), 'cached')),
          [CALORIES_TILE]: atOnce((run) => getFakeTile(CALORIES_TILE, run.loadCount, 'cached')),
        },
      },
    ],
  },

  SingleCardOnUpdate: {
    description: 'The second load brings one more card',
    // The scan card relies on `walk` having counted already. At load 1 it gives an empty batch, at
    // load 2 the card.
    getScripts: () => [
      {
        tiles: 'default',
        cards: {
          walk,
          activityEducation,
          upcomingScan: atOnce((run) => (run.loadCount > 1 ? news.getUpcomingScanCardData() : [])),
        },
      },
    ],
  },

  DomainDelayedRegister: {
    description: 'One of two domains registers late',
    // The delay holds back only the registration of `FakeBody`; `FakeActivity` registers without
    // waiting and shows its cards meanwhile.
    getScripts: ({ registerDelayMs }) => [
      domainOf('FakeActivity', { walk, activityEducation }),
      domainOf(
        'FakeBody',
        { scanResults: atOnce(news.getFirstBodyScanResultsCardData) },
        registerDelayMs,
      ),
    ],
  },

  StaticCardWithLevelPriority: {
    description: 'A carousel of a high level leads the static cards',
    getScripts: () => [
      {
        tiles: 'default',
        cards: {
          walk,
          activityEducation,
          movementFtue: atOnce(promotions.getMovementFtueCard),
          carousel: atOnce(promotions.getLabContentCarouselDataWithPriority),
        },
      },
    ],
  },

  EmptyFeed: {
    description: 'Nothing at first, then a walk',
    getScripts: () => [
      {
        cards: {
          async *walk(run) {
            // Counts before returning, so the next load sees 2. The first load ends without
            // yielding a batch.
            if (countLoad(run) <= 1) return;
            await sleep(ONE_SECOND_MS);
            yield news.getFirstWalkSummaryFeedCardData();
          },
        },
      },
    ],
  },

  HistoricalStaticCards: {
    description: 'Five lessons take turns, one for each pull',
    getScripts: () => [{ tiles: 'default', cards: { activityEducation } }],
  },

  SingleEducationCard: {
    description: 'Three domains show one lesson each',
    // Each domain lists only its own lesson, which keeps a card from being registered twice.
    getScripts: () => [
      domainOf('FakeActivity', { walk, activityEducation }),
      domainOf('FakeBody', { bodyEducation: atOnce(promotions.getBodyEduCardsData) }),
      domainOf('FakeMovement', { movementEducation: atOnce(promotions.getMovementEducationCard) }),
    ],
  },

  WhatsNewCard: {
    description: 'A novelty leads the static cards for a week',
    getScripts: () => [
      {
        tiles: 'default',
        cards: { walk, activityEducation, whatsNew: atOnce(promotions.getMovementWhatsNewCard) },
      },
    ],
  },

  FeedReloadRequest: {
    description: 'A domain asks for a reload after ten seconds',
    // The first load shows only lessons; the walk appears once the requested reload has raised the
    // count to 2.
    getScripts: ({ requestFeedReload }) => [
      {
        cards: {
          walk: atOnce((run) =>
            countLoad(run) > 1 ? news.getSecondWalkSummaryFeedCardData() : [],
          ),
          async *activityEducation(_, { origin }) {
            // A reload must not ask for the next one, or they would never end.
            if (origin !== RELOAD_ORIGIN) {
              // The timer runs beside the load and is not awaited. The lessons are yielded
              // straight away, and the request follows ten seconds after the load began.
              setTimeout(() => requestFeedReload({ domain: 'activity' }), 10 * ONE_SECOND_MS);
            }
            yield promotions.getActivityEducationCardsData();
            // Keeps the load open for three seconds after its cards have arrived.
            await sleep(3 * ONE_SECOND_MS);
          },
        },
      },
    ],
  },

  FitnessPlanCards: {
    description: 'The pinned card of a plan, where its experiment is on',
    // Each load raises the count that appears in the title, so the card moves from `Workout 1` to
    // `Workout 2`.
    getScripts: () => [
      {
        name: 'FakePinnedFitnessPlan',
        cards: { fitnessPlan: atOnce((run) => news.getPinnedFitnessPlanCard(countLoad(run))) },
      },
    ],
  },
} satisfies Record<string, Scenario>;

/**
 * Because the table is checked with `satisfies` rather than annotated, its exact names survive and
 * form this union. A new scenario joins it by being added above.
 */
export type FeedScenario = keyof typeof scenarios;

/**
 * `Object.hasOwn` accepts only the table's own names; `in` would also accept inherited ones such
 * as `toString`.
 */
export const isFeedScenario = (name: unknown): name is FeedScenario =>
  typeof name === 'string' && Object.hasOwn(scenarios, name);
