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
  /** Of two transformers for one version of a record, the later counts. */
  initialize(all: readonly WidgetTransformer[]): void {
    transformers = new Map(all.map((one) => [identifierText(one.widgetIdentifier), one]));
  },

  /** Throws when no transformer matches, or its renderer throws. */
  getWidget(record: ZPXVersionedObject, pageContext?: PageContext): ReactElement {
    const identifier = identifierText(record);
    const transformer = transformers.get(identifier);
    if (!transformer) throw new UnregisteredWidgetError(`No transformer renders ${identifier}.`);
    return transformer.widgetRenderer(record, pageContext);
  },
};

/** For a widget inside another, while that one is drawn: one that fails is logged, and is null. */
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
