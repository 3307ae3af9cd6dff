import { Log, type Logger } from '#platform/utilities';

export const HOME_PAGE_LOG_TAG = 'RivuzeHomePage';
const LOG_TAG = 'RivuzeSlotWidgets';
const CLOUD_HOMEPAGE_DOMAIN_TAG = 'HomePageDomainShell';

/** Stored items hold a person's figures, and the help page uploads the log. */
const MAX_LINE_LENGTH = 1000;

function createCuttingLogger(tag: string): Omit<Logger, 'verbose'> {
  const at = (level: keyof Logger) => (message: string) =>
    Log[level](tag, message.slice(0, MAX_LINE_LENGTH));

  return { debug: at('debug'), info: at('info'), warn: at('warn'), error: at('error') };
}

/** Of the feed, the hub, the dealer and the header. */
export const homePageLog = createCuttingLogger(HOME_PAGE_LOG_TAG);

/** Of the server's widgets and the devices' onboarding dates. */
export const slotWidgetsLog = createCuttingLogger(LOG_TAG);

/** Of the home page as one of the domains. */
export const homepageDomainLog = createCuttingLogger(CLOUD_HOMEPAGE_DOMAIN_TAG);
