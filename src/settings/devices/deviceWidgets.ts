import type { FunctionComponent } from 'react';
import * as v from 'valibot';

import {
  isBandDeviceType,
  OrvelSolvyDeviceType,
  type DeviceIdentifier,
} from '#connectivity/devices';
import { loadWhenShown } from '#core/manifest';
import {
  parseWidgetPayload,
  PayloadRejectedError,
  requireCreatePlacementFn,
  type ParsedWidget,
  type WidgetId,
  type WidgetPosition,
} from '#settings/framework';

import { DEVICE_CARD_TYPES } from './DeviceCardType';

const DeviceSchema = v.object({ namespace: v.string(), identifier: v.string() });

/**
 * Defines a widget about a device. The payload only identifies the device, and its state is read
 * while the widget is drawn.
 */
function defineDeviceWidget<Fields extends { deviceId: DeviceIdentifier }>(
  Id: WidgetId,
  schema: v.GenericSchema<unknown, Fields>,
  Component: FunctionComponent<NoInfer<Fields> & WidgetPosition>,
) {
  function transformPayload(input: ParsedWidget) {
    const widget = parseWidgetPayload(Id, schema, input);
    const { namespace } = widget.renderingProps.deviceId;
    if (isBandDeviceType(namespace) || namespace === OrvelSolvyDeviceType) return widget;
    throw new PayloadRejectedError(Id, 'unknown device namespace');
  }

  return { Id, transformPayload, Component, createPayload: requireCreatePlacementFn<Fields>(Id) };
}

/** A device's card. It has no margins: set them in its slot's `itemContainerStyle`. */
export const DeviceCardWidget = defineDeviceWidget(
  { name: 'DeviceCardWidget', namespace: 'Settings', version: 1 },
  v.object({ deviceId: DeviceSchema, cardType: v.picklist(DEVICE_CARD_TYPES) }),
  loadWhenShown(() => import('./cards/DeviceCard')),
);

/** A device's icon. Its height comes from its slot's `itemContainerStyle`. */
export const DeviceIconWidget = defineDeviceWidget(
  { name: 'DeviceIconWidget', namespace: 'Settings', version: 0 },
  v.object({ deviceId: DeviceSchema }),
  loadWhenShown(() => import('./cards/DeviceIcon')),
);

/**
 * The last row of a device's page, which invites to review the device. It's empty for people who
 * aren't invited.
 */
export const DeviceReviewWidget = defineDeviceWidget(
  { name: 'DeviceReviewWidget', namespace: 'Settings', version: 0 },
  v.object({ deviceId: DeviceSchema }),
  loadWhenShown(() => import('./DeviceReviewRow')),
);
