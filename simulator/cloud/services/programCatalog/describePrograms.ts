import { filmIdOf } from '../mediaMetadata/contentMedia';
import { describeMetric, tagOf } from './content/metrics';
import { findProgram, type Program } from './content/programs';
import { describeContent, startWith } from './describeContent';
import type { FilterParam } from './filters';
import { isNew } from './toCard';
import { isOffered } from './withdrawn';

const reminderOf = ({ prompt, domainId }: Program) => ({
  notificationText: prompt,
  // Late, as the questions are about the whole day.
  defaultHour: domainId === 'SLEEP' || domainId === 'NUTRITION' ? 21 : 18,
  defaultMinute: 30,
});

const INTRODUCTION_SECONDS = 60;

export function describeProgramPage(program: Program, personId: string) {
  const [primary, ...others] = program.metrics;
  const introduction = filmIdOf(`mind-introduction-${program.contentId}`, INTRODUCTION_SECONDS);
  return {
    ...describeContent(program, personId),
    domainId: program.domainId,
    customerTriggeredAction: startWith('Start program'),
    detailPageTitle: program.title,
    adherenceCollectionType: program.collectionType,
    adherencePrompt: program.prompt,
    adherenceReminder: reminderOf(program),
    additionalInfo:
      '### How it works\n\n1. Pick a time that suits you.\n2. Stay with it until the end.\n3. See what has changed.',
    informationalMediaAssets: [
      {
        assets: [{ id: introduction, type: 'Video' }],
        metadata: { title: `Why ${program.title.toLowerCase()}?` },
      },
    ],
    dailyMediaAssets: program.dailyMedia,
    primaryTag: tagOf(primary),
    additionalTagList: others.map(tagOf),
  };
}

export function describeProgram(program: Program) {
  const [primary, ...others] = program.metrics;
  return {
    contentId: program.contentId,
    revisionId: program.revisionId,
    contentTitle: program.title,
    domain: program.domainId,
    duration: program.duration,
    collectionType: program.collectionType,
    adherencePrompt: program.prompt,
    adherenceReminder: reminderOf(program),
    imageFull: program.image,
    provider: program.provider,
    // Programs with a single metric may name only its key.
    primaryMetrics: [others.length > 0 ? describeMetric(primary) : primary],
    secondaryMetrics: others.map(describeMetric),
    longTermBenefits: {
      title: 'In the long run',
      description: 'A habit that lasts is worth more than a week of effort.',
    },
    isExperimentNew: isNew(program),
    dailyMediaAssets: program.dailyMedia,
  };
}

/** The programs with these ids, which come as the filters' types. Unknown ids are left out. */
export const describePrograms = (params: readonly FilterParam[]) =>
  Object.fromEntries(
    params.flatMap(({ type }) => {
      const program = findProgram(type);
      return program && isOffered(program) ? [[type, describeProgram(program)] as const] : [];
    }),
  );
