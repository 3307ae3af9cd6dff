import type { Person } from '#simulator/people';
import { simulatedState } from '#simulator/state';

import { json, Refusal } from '../../serving/answers';
import { requirePerson } from '../../serving/credentials';
import type { Service } from '../../serving/Service';
import { weeklyGoalOf } from '../healthData/slices/activityGoal';
import {
  answerPicture,
  insightPicture,
  INSIGHTS_HOST,
  PICTURE_STATES,
  type PictureState,
} from './pictures';
import { activityOfWeek, minutesOfLastNight, sleepOfWeek } from './weekFigures';

const HEADERS = [
  'external-request-id',
  'timezone',
  'max-supported-content-level',
  'client-id',
  'client-version-id',
];

const WEEKS = ['full', 'without data', 'one section broken'] as const;

interface State {
  /** Whether the sleep insight is about REM sleep, and not about deep sleep. */
  tellsOfRem: boolean;
  answer?: object;
  week: (typeof WEEKS)[number];
  pictures: PictureState;
}

const state = simulatedState<State>('cloud.insights', () => ({
  tellsOfRem: false,
  week: 'full',
  pictures: 'good',
}));

const change = (fields: Partial<State>) => state.update((now) => ({ ...now, ...fields }));

export const simulatedInsights = {
  /** Changes the sleep insight: it's about the other stage. */
  changeSleep: () => change({ tellsOfRem: !state.get().tellsOfRem }),
  /** Replaces every answer with this one. `{}` has no lists. */
  setAnswer: (answer?: object) => change({ answer }),

  /** The weeks of the weekly reports, which the presentation service delivers. */
  weeks: WEEKS,
  setWeek: (week: State['week'] = 'full') => change({ week }),
  week: () => state.get().week,

  pictureStates: PICTURE_STATES,
  setPictures: (pictures: PictureState = 'good') => change({ pictures }),
  pictures: () => state.get().pictures,
};

const TEMPLATES = {
  messageTitleTemplateV4: 'MESSAGE_TITLE_TEMPLATE_V4',
  twoMetricComparisonTemplateV4: 'TWO_METRIC_COMPARISON_TEMPLATE_V4',
  threeMetricComparisonTemplateV4: 'THREE_METRIC_COMPARISON_TEMPLATE_V4',
  twoMetricIconHighlightedPrimaryTemplate: 'TWO_METRIC_ICON_HIGHLIGHTED_PRIMARY_TEMPLATE',
};

/** The weekly goal of people who haven't set one. */
const FIRST_GOAL = 150;

const metric = (header: string, value: number, unit: string) => ({
  header,
  valueUnitPairs: [{ value: String(value), unit }],
});

function widget(field: keyof typeof TEMPLATES, name: string, title: string, fields: object) {
  const subject = name.toLowerCase();
  const content = {
    title,
    category: { name, iconUri: insightPicture(subject) },
    iconUri: insightPicture(`${subject}_hero`),
    onCardPressAction: { displayText: 'See your week', navigateToPage: 'InsightsWeeklyReportPage' },
    ...fields,
  };
  return {
    template: { type: TEMPLATES[field], [field]: content },
    engagementAnalyticsMetadata: { insightId: field },
  };
}

function widgetsFor(person: Person, strategy: string | null) {
  if (strategy === 'SLEEP') {
    const { tellsOfRem } = state.get();
    const lastNight = minutesOfLastNight(person.id, tellsOfRem ? 'rem' : 'deep');
    const usual = sleepOfWeek(person.id, 1)?.[tellsOfRem ? 'REM sleep' : 'Deep sleep'];
    // A first week can't tell what is usual, and has no report to open.
    const isFirstWeek = !sleepOfWeek(person.id, 2);
    if (lastNight === undefined || usual === undefined || isFirstWeek) return [];
    const title = `${lastNight} minutes of ${tellsOfRem ? 'REM' : 'deep'} sleep`;
    return [
      widget('threeMetricComparisonTemplateV4', 'Sleep', title, {
        message: `You usually get ${usual}, ${person.name}.`,
        varianceMetric: {
          ...metric('Change', Math.abs(lastNight - usual), 'min'),
          iconUri: insightPicture(lastNight < usual ? 'down' : 'up'),
        },
        currentMetric: metric('Last night', lastNight, 'min'),
        compareMetric: metric('Usually', usual, 'min'),
      }),
    ];
  }
  const [before, last] = [activityOfWeek(person.id, 2), activityOfWeek(person.id, 1)];
  if (!before || !last) return [];
  return [
    widget('messageTitleTemplateV4', 'Sleep', 'A steady bedtime', {
      message: 'A regular bedtime is good for your sleep.',
    }),
    widget('twoMetricComparisonTemplateV4', 'Activity', 'Your active weeks', {
      message: 'Each active minute makes a difference.',
      currentMetric: metric('Last week', last.Points, 'pts'),
      compareMetric: metric('Week before', before.Points, 'pts'),
    }),
    widget('twoMetricIconHighlightedPrimaryTemplate', 'Activity', 'Your weekly goal', {
      message: 'All that you do counts, and not only workouts.',
      onCardPressAction: {
        displayText: 'How points work',
        navigateToPage: 'ActivityScoreInformationPage',
      },
      currentMetric: metric('Last week', last.Points, 'pts'),
      compareMetric: metric('Your goal', weeklyGoalOf(person.id)?.goalValue ?? FIRST_GOAL, 'pts'),
    }),
  ];
}

const figure = { header: true, valueUnitPairs: true } as const;

const template = {
  title: true,
  message: true,
  category: { name: true },
  currentMetric: figure,
  compareMetric: figure,
  varianceMetric: figure,
} as const;

/** Chooses the insights of the home feed, and has their pictures. */
export const insights = {
  host: INSIGHTS_HOST,
  settings: {
    insightsEndpoint: `https://${INSIGHTS_HOST}`,
    insightsPictureFolder: insightPicture(''),
  },
  promises: {
    'GET /widgets': { insightWidgets: [{ template: { type: true, '*': template } }] },
  },
  routes: {
    /** @invented */ 'GET /widgets': ({ headers }) => {
      const person = requirePerson(headers.get('map'));
      const missing = HEADERS.find((name) => !headers.get(name));
      if (missing) throw new Refusal(400, `The request has no "${missing}".`);
      return json(
        state.get().answer ?? {
          insightWidgets: widgetsFor(person, headers.get('widget-strategy')),
          cohortixTriggers: [{ id: 'INSIGHTS_WORDING', treatment: 'T1' }],
        },
      );
    },
    'GET /pictures/:file': (_request, { file }) => answerPicture(state.get().pictures, file),
  },
} satisfies Service;
