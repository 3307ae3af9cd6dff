import type { WidgetRecord } from '#settings/framework';

/** Creates a provider that is called each time that its slot asks. */
export function calling(placementProviderName: string, callback: () => Promise<WidgetRecord[]>) {
  return { placementProviderName, strategy: { type: 'callback', callback } } as const;
}
