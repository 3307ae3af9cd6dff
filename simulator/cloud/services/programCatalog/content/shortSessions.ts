import { filmIdOf, pictureIdOf } from '../../mediaMetadata/contentMedia';
import { minutes, provider, REVISION, slugOf, type Content, type Domain } from './Content';

export interface ShortSession extends Content {
  contentType: 'SLEEP_SINGLE' | 'MINDFULNESS_SINGLE';
  /** The session's kind, such as "Sounds". */
  technique: string;
  /** What the session is good for, such as "Fall asleep faster". */
  goal: string;
  film: { name: string; seconds: number };
}

/** The topics that the weekly sleep reports lead to. */
const SLEEP_TOPICS = {
  FALLING_ASLEEP_FASTER: [
    'Fall asleep faster',
    ['Sounds', 'By the sea', 20],
    ['Sounds', 'Rain on the roof', 30],
    ['Stories', 'The night train', 25],
    ['Stories', 'A walk through the harbour', 20],
    ['Breathing', 'Count to four', 10],
  ],
  STAYING_ASLEEP_LONGER: [
    'Sleep through',
    ['Sounds', 'A distant storm', 45],
    ['Sounds', 'The slow river', 60],
    ['Video', 'Why we wake at night', 5],
    ['Stories', 'The lighthouse', 30],
  ],
  IMPROVE_SLEEP_QUALITY: [
    'Deeper sleep',
    ['Video', 'Moonrise', 5],
    ['Video', 'What a good night is made of', 6],
    ['Meditation', 'Let go of the day', 15],
    ['Meditation', 'From head to toe', 20],
    ['Breathing', 'Long breaths', 10],
  ],
  IMPROVE_ROOM_ENVIRONMENT: [
    'A better bedroom',
    ['Video', 'Cool, dark and quiet', 4],
    ['Video', 'Light in the evening', 5],
    ['Sounds', 'Soft wind', 30],
    ['Sounds', 'Night in the woods', 40],
  ],
} as const;

const MINDFULNESS_TOPICS = {
  STRESS: [
    'Less stress',
    ['Breathing', 'Three deep breaths', 3],
    ['Breathing', 'The square', 5],
    ['Meditation', 'A moment of calm', 10],
    ['Meditation', 'Before a hard talk', 5],
  ],
  FOCUS: [
    'Better focus',
    ['Meditation', 'One thing at a time', 10],
    ['Meditation', 'Start the day', 8],
    ['Sounds', 'The library', 30],
    ['Sounds', 'Morning birds', 25],
  ],
  MOOD: [
    'Better mood',
    ['Meditation', 'Be kind to yourself', 12],
    ['Meditation', 'Thank you', 6],
    ['Video', 'Sunrise', 5],
    ['Stories', 'The open window', 10],
  ],
} as const;

/**
 * Media names that don't follow from the title. The media host has recordings of all but the story.
 */
const NAMES: Partial<Record<string, string>> = {
  'By the sea': 'shore',
  'The lighthouse': 'story',
  Moonrise: 'moonrise',
  Sunrise: 'sunrise',
};

const STUDIO = provider('Quiet Hours', 'Sounds, stories and exercises');

type Topics = Record<
  string,
  readonly [goal: string, ...(readonly [technique: string, title: string, length: number])[]]
>;

const sessionsOf = (contentType: ShortSession['contentType'], domainId: Domain, topics: Topics) =>
  Object.entries(topics).flatMap(([topic, [goal, ...rows]]) =>
    rows.map(([technique, title, length]): ShortSession => {
      const subject = domainId === 'SLEEP' ? 'sleep' : 'mind';
      const id = `${subject}-${NAMES[title] ?? slugOf(title)}`;
      return {
        contentId: id,
        revisionId: REVISION,
        contentType,
        domainId,
        title,
        subTitle: [technique, goal],
        description: `**${goal}**: find a quiet place, lie or sit down, and press play.`,
        image: pictureIdOf(id),
        duration: minutes(length),
        provider: STUDIO,
        technique,
        goal,
        film: { name: NAMES[title] ?? id, seconds: 60 * length },
        traits: {
          TOPIC: [topic],
          TECHNIQUE: [technique.toUpperCase()],
          LENGTH: [length > 10 ? 'LONG' : 'SHORT'],
        },
      };
    }),
  );

export const shortSessions: readonly ShortSession[] = [
  ...sessionsOf('SLEEP_SINGLE', 'SLEEP', SLEEP_TOPICS),
  ...sessionsOf('MINDFULNESS_SINGLE', 'MINDFULNESS', MINDFULNESS_TOPICS),
];

export const filmOf = ({ film }: ShortSession) => filmIdOf(film.name, film.seconds);
