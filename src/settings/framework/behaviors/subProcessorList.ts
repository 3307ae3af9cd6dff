import {
  compareBehaviorId,
  hasBehaviorForm,
  type BehaviorPayload,
  type SubProcessor,
} from './BehaviorPayload';
import { BehaviorIdNotFoundError } from './errors';
import { BridgeBehavior } from './kinds/BridgeBehavior';
import { ChainingBehavior } from './kinds/ChainingBehavior';
import { ConstantValueBehavior } from './kinds/ConstantValueBehavior';
import { CustomCallbackBehavior } from './kinds/CustomCallbackBehavior';
import { SelectPropertyBehavior } from './kinds/SelectPropertyBehavior';
import { SharedSlotStateBehavior } from './kinds/SharedSlotStateBehavior';

const subProcessorList: readonly SubProcessor[] = [
  CustomCallbackBehavior,
  ConstantValueBehavior,
  BridgeBehavior,
  SelectPropertyBehavior,
  SharedSlotStateBehavior,
  ChainingBehavior,
];

/**
 * Whether a value is a behavior of a known kind. Other objects are plain data, even if they look
 * similar.
 */
export function isBehaviorPayload(value: unknown): value is BehaviorPayload {
  return hasBehaviorForm(value) && subProcessorList.some(({ Id }) => compareBehaviorId(Id, value));
}

export function getSubProcessor(payload: BehaviorPayload): SubProcessor['resolve'] {
  const kind = subProcessorList.find(({ Id }) => compareBehaviorId(Id, payload));
  if (!kind) throw new BehaviorIdNotFoundError(payload);
  return kind.resolve;
}
