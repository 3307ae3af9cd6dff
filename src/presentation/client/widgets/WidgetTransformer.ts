import type { ReactElement } from 'react';

import { describeError } from '#platform/utilities';
import type { RecordIdentifier, ZPXVersionedObject } from '#presentation/schema';

/** Whatever a page wants its widgets to know, such as the session that it shows. */
export type PageContext = Readonly<Record<string, unknown>>;

export interface WidgetTransformer {
  widgetIdentifier: RecordIdentifier;
  /** No component: it calls no hooks. When it throws, the widget counts as failed. */
  widgetRenderer(record: ZPXVersionedObject, pageContext?: PageContext): ReactElement;
}

type VersionClass<Instance> = (abstract new (...args: never[]) => Instance) & {
  readonly identifier: RecordIdentifier;
};

/**
 * The transformer for one version of a record, with a renderer that knows the record's fields.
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
