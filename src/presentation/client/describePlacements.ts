import { isSerialized, type Placement, type WidgetPlacement } from './Placement';
import { identifierText } from './widgets/identifierText';

export function describeWidget(placed: WidgetPlacement): string {
  if (isSerialized(placed)) {
    const { widgetName, widgetVersion, payload } = placed.widget;
    return `${widgetName}-${widgetVersion} (${payload.length} characters)`;
  }
  return placed.widget instanceof Error ? 'a malformed widget' : identifierText(placed.widget);
}

/** For the log, which support reads: what a widget says is about the person, and stays out of it. */
export function describePlacements(placements: readonly Placement[]): string {
  const slots = placements.map(({ pageId, slotName, widgetPlacements }) => {
    const widgets = widgetPlacements.map(describeWidget).join(', ');
    return `${pageId}.${slotName}: ${widgets || 'nothing'}`;
  });
  return slots.join('; ') || 'nothing';
}
