import type { ReactElement } from 'react';

import { createCustomError } from '#platform/utilities';
import type { ZPXVersionedObject } from '#presentation/schema';

import { messageOf } from '../errors';
import { log } from '../log';
import { identifierText } from './identifierText';
import type { PageContext, WidgetTransformer } from './WidgetTransformer';

const UnregisteredWidgetError = createCustomError('UnregisteredWidgetError');

let transformers = new Map<string, WidgetTransformer>();

export const registeredWidgets = {
  /** Sets the transformers. If two are for the same version of a record, the later one is used. */
  initialize(all: readonly WidgetTransformer[]): void {
    transformers = new Map(all.map((one) => [identifierText(one.widgetIdentifier), one]));
  },

  /** Renders a record. Throws when no transformer matches, or its renderer throws. */
  getWidget(record: ZPXVersionedObject, pageContext?: PageContext): ReactElement {
    const identifier = identifierText(record);
    const transformer = transformers.get(identifier);
    if (!transformer) throw new UnregisteredWidgetError(`No transformer renders ${identifier}.`);
    return transformer.widgetRenderer(record, pageContext);
  },
};

/** Renders a widget inside another one. If it fails, that is logged, and the result is null. */
export function getWidgetComponent(
  record: ZPXVersionedObject,
  pageContext?: PageContext,
): ReactElement | null {
  try {
    return registeredWidgets.getWidget(record, pageContext);
  } catch (error) {
    log.error(`The widget ${identifierText(record)} could not be rendered: ${messageOf(error)}`);
    return null;
  }
}
