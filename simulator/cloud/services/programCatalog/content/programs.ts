import { filmIdOf, pictureIdOf } from '../../mediaMetadata/contentMedia';
import { provider, REVISION, slugOf, type Content, type Domain } from './Content';
import type { MetricKey } from './metrics';

/** How a program learns whether somebody kept to it on a day. */
type CollectionType = 'AUTO' | 'MEDIA' | 'BOOLEAN' | 'QUANTITY';

interface Playlist {
  title: string;
  assets: { id: string; type: 'Audio' | 'Picture' | 'Video' }[];
}

/** A program's daily goal, as the health data service measures it. */
export interface Goal {
  /**
   * The goal's metric. Any movement counts as active time, whether the band measured it or somebody
   * entered it.
   */
  metric: 'STEPS' | 'ACTIVITYINTENSITYDURATION' | 'SLEEPDURATION';
  atLeast: number;
}

export interface Program extends Content {
  contentType: 'PROGRAM';
  days: number;
  /** On how many days a week to follow the program. */
  daysAWeek: number;
  collectionType: CollectionType;
  /** The question that the program asks each day. */
  prompt: string;
  /** The goal of an "AUTO" program. */
  goal?: Goal;
  /** The program's metrics. The first is the primary one. */
  metrics: readonly [MetricKey, ...MetricKey[]];
  /** One playlist for each day. */
  dailyMedia?: Playlist[];
}

type Details = Partial<Pick<Program, 'daysAWeek' | 'goal'>> & { listen?: number; watch?: number };

type Row = readonly [
  title: string,
  days: number,
  collectionType: CollectionType,
  prompt: string,
  impact: string,
  metrics: Program['metrics'],
  details?: Details,
];

const MINUTE_MS = 60_000;
const HOUR_MS = 60 * MINUTE_MS;

const ROWS: readonly (readonly [Domain, readonly Row[]])[] = [
  [
    'ACTIVITY',
    [
      [
        'Move every day',
        7,
        'AUTO',
        'Were you active for half an hour?',
        'More energy',
        ['ActivityCompositeScore', 'Steps', 'RestingHeartRate'],
        { goal: { metric: 'ACTIVITYINTENSITYDURATION', atLeast: 30 * MINUTE_MS } },
      ],
      [
        'Eight thousand steps',
        14,
        'AUTO',
        'Did you take 8,000 steps?',
        'A fitter heart',
        ['Steps', 'ActivityCompositeScore'],
        { goal: { metric: 'STEPS', atLeast: 8000 } },
      ],
      [
        'Yoga week',
        7,
        'MEDIA',
        "Did you follow today's class?",
        'Less stress',
        ['ModerateSummary', 'SleepScore'],
        { watch: 600 },
      ],
      [
        'Take the stairs',
        7,
        'BOOLEAN',
        'Did you take the stairs today?',
        'A fitter heart',
        ['Steps', 'BodyFat'],
      ],
      [
        'Three strong days',
        28,
        'BOOLEAN',
        'Did you train your muscles today?',
        'More energy',
        ['ModerateSummary', 'BodyFat'],
        { daysAWeek: 3 },
      ],
    ],
  ],
  [
    'SLEEP',
    [
      [
        'Seven hours of sleep',
        14,
        'AUTO',
        'Did you sleep for seven hours?',
        'Deeper sleep',
        ['SleepDuration', 'SleepScore'],
        { goal: { metric: 'SLEEPDURATION', atLeast: 7 * HOUR_MS } },
      ],
      [
        'No screen in bed',
        7,
        'BOOLEAN',
        'Did you leave your phone outside the bedroom?',
        'Deeper sleep',
        ['WakeAfterSleepOnsetDuration', 'SleepScore'],
      ],
      [
        'No coffee after lunch',
        7,
        'BOOLEAN',
        'Did you go without coffee after lunch?',
        'Fall asleep faster',
        ['SleepScore', 'RestingHeartRate'],
      ],
      [
        'Ten nights of calm',
        10,
        'MEDIA',
        "Did you listen to tonight's piece?",
        'Fall asleep faster',
        ['SleepDuration', 'WakeAfterSleepOnsetDuration'],
        { listen: 900 },
      ],
      [
        'A cool bedroom',
        7,
        'BOOLEAN',
        'Did you air your bedroom before going to bed?',
        'Deeper sleep',
        ['SleepScore'],
      ],
    ],
  ],
  [
    'NUTRITION',
    [
      [
        'Eight glasses of water',
        7,
        'QUANTITY',
        'Did you drink eight glasses of water?',
        'More energy',
        ['ActivityCompositeScore', 'BodyFat'],
      ],
      [
        'Vegetables at every meal',
        14,
        'BOOLEAN',
        'Were there vegetables in every meal?',
        'Eat better',
        ['BodyFat', 'ActivityCompositeScore'],
      ],
      [
        'A week without sweets',
        7,
        'BOOLEAN',
        'Did you go without sweets today?',
        'Eat better',
        ['SleepScore', 'BodyFat'],
      ],
      [
        'Dinner before eight',
        7,
        'BOOLEAN',
        "Did you finish dinner before eight o'clock?",
        'Deeper sleep',
        ['SleepScore'],
      ],
    ],
  ],
  [
    'MINDFULNESS',
    [
      [
        'Ten days of breathing',
        10,
        'MEDIA',
        "Did you follow today's exercise?",
        'Less stress',
        ['RestingHeartRate', 'SleepScore'],
        { listen: 300 },
      ],
      [
        'Three good things',
        7,
        'BOOLEAN',
        'Did you write down three good things?',
        'Better mood',
        ['SleepScore', 'Tone'],
      ],
      [
        'A quiet lunch',
        7,
        'BOOLEAN',
        'Did you eat lunch without a screen?',
        'Less stress',
        ['RestingHeartRate'],
      ],
    ],
  ],
  [
    'TONE',
    [
      [
        'Say thank you',
        7,
        'BOOLEAN',
        'Did you thank somebody today?',
        'Better mood',
        ['Tone', 'SleepScore'],
      ],
      [
        'Pause before you answer',
        7,
        'BOOLEAN',
        'Did you pause before answering?',
        'Less stress',
        ['Tone', 'RestingHeartRate'],
      ],
      [
        'Call a friend',
        28,
        'BOOLEAN',
        'Did you call somebody you like?',
        'Better mood',
        ['Tone'],
        { daysAWeek: 2 },
      ],
    ],
  ],
];

const PROVIDERS = [
  provider('Orvel Health', 'Tested with thousands of people'),
  provider('Institute for Good Habits', 'Small steps that last'),
];

const HOW = {
  AUTO: 'Auto tracked',
  MEDIA: 'Guided',
  BOOLEAN: 'One question a day',
  QUANTITY: 'One question a day',
};

const durationOf = (days: number) => {
  const [value, unit] = days % 7 === 0 && days > 7 ? [days / 7, 'week'] : [days, 'day'];
  return { value, unit: unit.toUpperCase(), description: `${value} ${unit}s` };
};

function mediaOf(slug: string, days: number, { listen, watch }: Details) {
  const seconds = listen ?? watch;
  if (!seconds) return undefined;
  return Array.from({ length: days }, (_, day): Playlist => ({
    title: `Day ${day + 1}`,
    assets: [{ id: filmIdOf(`${slug}-${day + 1}`, seconds), type: listen ? 'Audio' : 'Video' }],
  }));
}

function programsOf(domainId: Domain, rows: readonly Row[]): Program[] {
  const subject = { ACTIVITY: 'activity', SLEEP: 'sleep', NUTRITION: 'food' };
  return rows.map(([title, days, collectionType, prompt, impact, metrics, details = {}], place) => {
    const picture = `${Reflect.get(subject, domainId) ?? 'mind'}-${slugOf(title)}`;
    return {
      contentId: `program-${slugOf(title)}`,
      revisionId: REVISION,
      contentType: 'PROGRAM',
      domainId,
      title,
      subTitle: [impact, HOW[collectionType]],
      description: `**${impact}**: a small change that you can keep up. Look back after ${days} days, and see what it did for you.`,
      image: pictureIdOf(picture),
      duration: durationOf(days),
      provider: PROVIDERS[place % PROVIDERS.length] ?? provider('Orvel', 'Health'),
      days,
      daysAWeek: details.daysAWeek ?? 7,
      collectionType,
      prompt,
      goal: details.goal,
      metrics,
      dailyMedia: mediaOf(picture, days, details),
      traits: {
        IMPACT: [impact],
        TRACKING: [collectionType === 'AUTO' ? 'AUTOMATIC' : 'BY_HAND'],
        DURATION: [days > 10 ? 'LONGER' : 'SHORT'],
      },
    };
  });
}

export const programs: readonly Program[] = ROWS.flatMap(([domain, rows]) =>
  programsOf(domain, rows),
);

export const findProgram = (contentId: string) =>
  programs.find((program) => program.contentId === contentId);
