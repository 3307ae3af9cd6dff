import {
  getWidgetComponentsForSlotsGenerator,
  type PageContext,
  type WidgetRequest,
} from '#presentation/client';

import { getDeviceCustomMetadata } from './getDeviceCustomMetadata';
import { SlotWidgetAggregator } from './SlotWidgetAggregator';
import type { RenderedSlot } from './SlotWidgets';

export interface LoadingOptions {
  /** Tells the service when the person's devices were set up. */
  isDeviceCustomMetadataEnabled?: boolean;
  /** Data for the widgets' renderers, as it is when a load begins. */
  pageContext?: PageContext;
}

/** Completes a request for the service. */
export async function completeRequest(
  request: WidgetRequest,
  { isDeviceCustomMetadataEnabled }: LoadingOptions,
): Promise<WidgetRequest> {
  if (!isDeviceCustomMetadataEnabled) return request;
  const { requestContext } = request.getPlacementsRequest;
  const customMetadata = { ...requestContext.customMetadata, ...(await getDeviceCustomMetadata()) };

  return {
    ...request,
    getPlacementsRequest: {
      ...request.getPlacementsRequest,
      requestContext: { ...requestContext, customMetadata },
    },
  };
}

/** Yields all that has come so far, each time a source has delivered. */
export async function* loadSlots(
  request: WidgetRequest,
  { pageContext }: LoadingOptions,
): AsyncGenerator<RenderedSlot[], void> {
  const aggregator = new SlotWidgetAggregator();

  for await (const batch of getWidgetComponentsForSlotsGenerator(request, { pageContext })) {
    if (batch.length === 0) continue;
    for (const slot of batch) aggregator.addSlotWidget(slot);
    yield aggregator.getAllSlotWidgets();
  }
}
