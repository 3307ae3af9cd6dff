import { useEffect, type FunctionComponent } from 'react';
import * as v from 'valibot';

import { BehaviorGadgets } from '../behaviors/BehaviorGadgets';
import { isCallableBehavior, type BehaviorPayload } from '../behaviors/BehaviorPayload';
import { BehaviorProcessor } from '../behaviors/BehaviorProcessor';
import { log } from '../log';
import { PayloadRejectedError } from '../rendering/errors';
import { describeIssues, parseWidgetPayload } from '../rendering/parseWidgetPayload';
import type { ParsedWidget, WidgetPosition, WidgetProps } from '../rendering/WidgetModel';
import { requireCreatePlacementFn, type WidgetId } from '../rendering/WidgetRecord';

/** The same fields, any of which may be behaviors. Operations and pictures have to be. */
export type WithBehaviors<Fields> = {
  [Name in keyof Fields]: Exclude<Fields[Name], CallableFunction> | BehaviorPayload;
};

export interface WidgetKey {
  uniqueKey: string;
}

interface ResolvedProps extends WidgetKey {
  fields: Record<string, unknown>;
}

/**
 * Defines a widget whose fields may be behaviors. The schema describes the values for the view.
 * Plain values are checked once, and those of behaviors at each drawing.
 */
export function defineBehaviorWidget<Payload extends object, Fields extends object>(
  Id: WidgetId,
  schema: v.GenericSchema<Payload, Fields>,
  WidgetView: FunctionComponent<NoInfer<Fields> & WidgetPosition & WidgetKey>,
) {
  function transformPayload(input: ParsedWidget): WidgetProps<ResolvedProps> {
    const { id, uniqueKey, renderingProps } = parseWidgetPayload(Id, v.looseObject({}), input);
    const fields = BehaviorProcessor.resolveBehaviorsInObject(renderingProps);

    const { issues = [] } = v.safeParse(schema, fields);
    const plainIssues = issues.filter(({ path }) => !isCallableBehavior(path?.[0].value));
    if (plainIssues.length > 0) throw new PayloadRejectedError(Id, describeIssues(plainIssues));

    return { id, uniqueKey, renderingProps: { uniqueKey, fields } };
  }

  function Component({ fields, ...place }: ResolvedProps & WidgetPosition) {
    const parsed = v.safeParse(schema, BehaviorGadgets.useAll(fields));
    const fault = parsed.issues && describeIssues(parsed.issues);

    useEffect(() => {
      if (fault) log.error(`${Id.name} "${place.uniqueKey}" isn't drawn: ${fault}`);
    }, [fault, place.uniqueKey]);

    return parsed.success ? <WidgetView {...parsed.output} {...place} /> : null;
  }

  return {
    Id,
    transformPayload,
    Component,
    createPlacement: requireCreatePlacementFn<WithBehaviors<Payload>>(Id),
  };
}
