import { requestFeedReload } from '#home/feed';

/** Reloads the device's cards. Call it after changes that affect which of them are due. */
export const reloadFeedCards = () => requestFeedReload({ domain: 'Nocturo' });
