import type { Logger } from '#platform/utilities';

import { getZpcDependencies } from './dependencies';

const ZPC_LOG_TAG = 'RivuzePresentationClient';

/**
 * The maximum length of a line. The help page uploads the log, and a single error must not fill it.
 */
const MAX_LINE_LENGTH = 1000;

const at = (level: keyof Logger) => (message: string) =>
  getZpcDependencies().log[level](ZPC_LOG_TAG, message.slice(0, MAX_LINE_LENGTH));

export const log = { debug: at('debug'), info: at('info'), warn: at('warn'), error: at('error') };
