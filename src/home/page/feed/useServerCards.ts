import type { CardMetadataMap } from '#home/cards';
import type { PresentableDataManager } from '#home/feed';

import { useZpxWidgetRequest } from '../server-cards/useZpxWidgetRequest';
import { useZpxWidgets } from '../server-cards/useZpxWidgets';

export interface ServerCards {
  /** The same map until the widgets change. */
  cards: CardMetadataMap;
  isLoading: boolean;
  reload: () => void;
}

/** The widgets that the manager's domains want of the presentation service, as cards. */
export function useServerCards(manager: PresentableDataManager): ServerCards {
  const widgets = useZpxWidgets(useZpxWidgetRequest(manager));
  const { zpxWidgetsMetadataMap: cards, isLoading, reloadZpxWidgets: reload } = widgets;
  return { cards, isLoading, reload };
}
