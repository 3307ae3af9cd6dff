import { createLogger } from '#platform/utilities';

export const WOB_QUEST_PLATFORM = 'WobQuestPlatform';

export const WobPlatformLog = createLogger(WOB_QUEST_PLATFORM);
