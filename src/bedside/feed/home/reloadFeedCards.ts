import { requestFeedReload } from '#home/feed';

/** After something that decides which of the device's cards are due. */
export const reloadFeedCards = () => requestFeedReload({ domain: 'Nocturo' });
