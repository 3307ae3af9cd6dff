import type { ReactElement } from 'react';

import { describeError } from '#platform/utilities';
import type { RecordIdentifier, ZPXVersionedObject } from '#presentation/schema';

/** Data that a page passes to its widgets, such as the session that it shows. */
export type PageContext = Readonly<Record<string, unknown>>;

export interface WidgetTransformer {
  widgetIdentifier: RecordIdentifier;
  /**
   * Draws the widget. This isn't a component, so it must not use hooks. If it throws, the widget
   * counts as failed.
   */
  widgetRenderer(record: ZPXVersionedObject, pageContext?: PageContext): ReactElement;
}

type VersionClass<Instance> = (abstract new (...args: never[]) => Instance) & {
  readonly identifier: RecordIdentifier;
};

/**
 * Creates a transformer for one version of a record. The renderer gets the record's fields with
 * their types.
 *
 *     const Goal = loadWhenShown(() => import('./widgets/Goal'));
 *     createWidgetTransformer(Sleep.GoalDisplayV1, ({ goal }) => createElement(Goal, { goal }));
 */
export function createWidgetTransformer<Instance extends ZPXVersionedObject>(
  RecordClass: VersionClass<Instance>,
  render: (record: Instance, pageContext?: PageContext) => ReactElement,
): WidgetTransformer {
  const { name, version } = RecordClass.identifier;

  return {
    widgetIdentifier: RecordClass.identifier,
    widgetRenderer(record, pageContext) {
      if (record instanceof RecordClass) return render(record, pageContext);
      throw new Error(`Invalid ${name}V${version} widget: ${describeError(record)}`);
    },
  };
}
