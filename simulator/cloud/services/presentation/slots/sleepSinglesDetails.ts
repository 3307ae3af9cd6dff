import { member, record, traits } from '../records';
import type { SimulatedSlot } from '../SimulatedSlot';

const CONTENT: Readonly<Record<string, { technique: string; minutes: number; goal: string }>> = {
  'sleep-shore': { technique: 'Sounds', minutes: 20, goal: 'Fall asleep' },
  'sleep-moonrise': { technique: 'Video', minutes: 5, goal: 'Calm down' },
  'sleep-story': { technique: 'Stories', minutes: 30, goal: 'Fall asleep' },
};

/** What a piece of sleep content is, how long it takes, and what it's good for. */
export const sleepSinglesDetails: SimulatedSlot = {
  pageId: 'SleepSinglesDetails',
  slotName: 'DetailPageContent',
  widgets({ customMetadata: { singlesId = '' } }) {
    const content = CONTENT[singlesId];
    if (!content) return [];

    const { technique, minutes, goal } = content;
    const unit = member(['Core', 'DurationUnit', 8], 'Minute', 1);
    const duration = record('Core', 'Duration', 8, { value: minutes, unit });
    return [record('Sleep', 'GoalDisplay', 1, { technique, duration, goal, ...traits(singlesId) })];
  },
};
