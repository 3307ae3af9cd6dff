import { createLogger } from '#platform/utilities';

export const HOME_PAGE_LOG_TAG = 'RivuzeHomePage';
const LOG_TAG = 'RivuzeSlotWidgets';
const CLOUD_HOMEPAGE_DOMAIN_TAG = 'HomePageDomainShell';

/**
 * The log of the feed, the hub, the dealer and the header. It must not contain a loaded card's key,
 * which may tell a mood.
 */
export const homePageLog = createLogger(HOME_PAGE_LOG_TAG);

/** The log of the server's widgets and the devices' onboarding dates. */
export const slotWidgetsLog = createLogger(LOG_TAG);

/** The log of the home page as one of the domains. */
export const homepageDomainLog = createLogger(CLOUD_HOMEPAGE_DOMAIN_TAG);
