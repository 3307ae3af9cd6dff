import * as v from 'valibot';

import { printWidgetId } from '../../rendering/WidgetRecord';
import { useSharedSlotState } from '../../slots/SharedSlotState';
import { behaviorId, createBehaviorPayload, IdSchema, type ValueMaker } from '../BehaviorPayload';
import { parseBehaviorData } from '../parseBehaviorData';

const Id = behaviorId('SharedSlotStateBehavior');

const StateIdSchema = v.object({ widgetId: IdSchema, key: v.string(), stateName: v.string() });
const DataSchema = v.object({
  stateId: StateIdSchema,
  access: v.literal('rw'),
  initialValue: v.optional(v.unknown()),
});

export type SharedStateId = v.InferOutput<typeof StateIdSchema>;

/**
 * A state that all widgets of a slot share if they use its name. The value is `{ state, setState
 * }`.
 */
export const SharedSlotStateBehavior = {
  Id,

  createPayload: (stateId: SharedStateId, access: 'rw', initialValue: unknown) =>
    createBehaviorPayload(Id, { stateId, access, initialValue }),

  resolve(data: unknown): ValueMaker {
    const { stateId, initialValue } = parseBehaviorData(Id, DataSchema, data);
    const name = JSON.stringify([printWidgetId(stateId.widgetId), stateId.key, stateId.stateName]);

    return function useNamedState() {
      return useSharedSlotState(name, initialValue);
    };
  },
};
