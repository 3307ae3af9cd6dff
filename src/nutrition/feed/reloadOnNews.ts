import { debounceTime, Subject } from 'rxjs';

import { loadFeedCardsAgain } from '#home/feed';
import { eatingPreferenceChanges } from '#nutrition/client';
import { DEFAULT_DEBOUNCE_DURATION } from '#platform/utilities';

import { LISTENER_NAME } from './cards';

const news = new Subject<void>();
let isListening = false;

/** Home and hub load their cards after each sync. A changed preference comes without one. */
export function reloadOnNews(): void {
  if (isListening) return;
  isListening = true;
  eatingPreferenceChanges.subscribe(news);
  news
    .pipe(debounceTime(DEFAULT_DEBOUNCE_DURATION))
    .subscribe(() => loadFeedCardsAgain({ domain: LISTENER_NAME }));
}
