import { isSerialized, type Placement, type WidgetPlacement } from './Placement';
import { identifierText } from './widgets/identifierText';

export function describeWidget(placed: WidgetPlacement): string {
  if (isSerialized(placed)) {
    const { widgetName, widgetVersion, payload } = placed.widget;
    return `${widgetName}-${widgetVersion} (${payload.length} characters)`;
  }
  return placed.widget instanceof Error ? 'a malformed widget' : identifierText(placed.widget);
}

/**
 * Describes placements for the log, which support can read. It leaves out the widgets' content, as
 * that is private.
 */
export function describePlacements(placements: readonly Placement[]): string {
  const slots = placements.map(({ pageId, slotName, widgetPlacements }) => {
    const widgets = widgetPlacements.map(describeWidget).join(', ');
    return `${pageId}.${slotName}: ${widgets || 'nothing'}`;
  });
  return slots.join('; ') || 'nothing';
}
