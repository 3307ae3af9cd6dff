import type { LoadedCard } from '#home/contract';

import { reloadOnNews } from '../reloadOnNews';
import { getFeedCards } from '../widgets/getFeedCards';
import { getFeedCarousel } from '../widgets/getFeedCarousel';

export function loadCarousel(): Promise<LoadedCard[]> {
  reloadOnNews();
  return getFeedCarousel('nutrition-feed');
}

export function loadNews(): Promise<LoadedCard[]> {
  reloadOnNews();
  return getFeedCards('nutrition-whats-new');
}
