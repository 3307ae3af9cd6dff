import type { WidgetRecord } from '#settings/framework';

/** A provider that is asked anew whenever its slot is. */
export function calling(placementProviderName: string, callback: () => Promise<WidgetRecord[]>) {
  return { placementProviderName, strategy: { type: 'callback', callback } } as const;
}
