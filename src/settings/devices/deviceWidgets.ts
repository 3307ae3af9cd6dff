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

/** The payload names only the device: how it is doing is read while the widget draws. */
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

/** It brings no gutters: give them to its slot's `itemContainerStyle`. */
export const DeviceCardWidget = defineDeviceWidget(
  { name: 'DeviceCardWidget', namespace: 'Settings', version: 1 },
  v.object({ deviceId: DeviceSchema, cardType: v.picklist(DEVICE_CARD_TYPES) }),
  loadWhenShown(() => import('./cards/DeviceCard')),
);

/** As high as its slot's `itemContainerStyle` says. */
export const DeviceIconWidget = defineDeviceWidget(
  { name: 'DeviceIconWidget', namespace: 'Settings', version: 0 },
  v.object({ deviceId: DeviceSchema }),
  loadWhenShown(() => import('./cards/DeviceIcon')),
);

/** The last row of a device's page. It draws nothing for who isn't invited to review the device. */
export const DeviceReviewWidget = defineDeviceWidget(
  { name: 'DeviceReviewWidget', namespace: 'Settings', version: 0 },
  v.object({ deviceId: DeviceSchema }),
  loadWhenShown(() => import('./DeviceReviewRow')),
);
