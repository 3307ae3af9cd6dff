import { debounceTime, Subject } from 'rxjs';

import { loadFeedCardsAgain } from '#home/feed';
import { eatingPreferenceChanges } from '#nutrition/client';
import { DEFAULT_DEBOUNCE_DURATION } from '#platform/utilities';

import { LISTENER_NAME } from './cards';

const news = new Subject<void>();
let isListening = false;

/**
 * Reloads the cards when a preference has changed. Home and hub do so by themselves only after a
 * sync.
 */
export function reloadOnNews(): void {
  if (isListening) return;
  isListening = true;
  eatingPreferenceChanges.subscribe(news);
  news
    .pipe(debounceTime(DEFAULT_DEBOUNCE_DURATION))
    .subscribe(() => loadFeedCardsAgain({ domain: LISTENER_NAME }));
}
