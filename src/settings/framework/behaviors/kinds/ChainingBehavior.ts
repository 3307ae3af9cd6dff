import * as v from 'valibot';

import {
  behaviorId,
  createBehaviorPayload,
  hasBehaviorForm,
  type BehaviorPayload,
  type SubProcessor,
} from '../BehaviorPayload';
import { parseBehaviorData } from '../parseBehaviorData';

const Id = behaviorId('ChainingBehavior');

const NodeSchema = v.object({
  behavior: v.custom<BehaviorPayload>(hasBehaviorForm),
  /**
   * The input of the step: 0 is the chain's own argument, 1 the result of the first step, and so
   * on.
   */
  inputIdx: v.pipe(v.number(), v.integer()),
});
const DataSchema = v.object({ mode: v.string(), nodeList: v.array(NodeSchema) });

/** Builds a chain. It isn't a promise, despite `then`, so call `final` before it's awaited. */
interface ChainBuilder {
  then(step: BehaviorPayload): ChainBuilder;
  final(): BehaviorPayload;
}

function createPayload(mode: 'asyncSeq'): Pick<ChainBuilder, 'then'> {
  const nodeList: v.InferOutput<typeof NodeSchema>[] = [];
  let isFinal = false;

  function refuseIfFinal() {
    if (isFinal) throw new Error('the chain has been finalized');
  }

  function builderAfter(inputIdx: number): ChainBuilder {
    return {
      // oxlint-disable-next-line unicorn/no-thenable -- A chain is written as the promises it stands for.
      then(behavior) {
        refuseIfFinal();
        nodeList.push({ behavior, inputIdx });
        return builderAfter(nodeList.length);
      },
      final() {
        refuseIfFinal();
        isFinal = true;
        return createBehaviorPayload(Id, { mode, nodeList });
      },
    };
  }

  return builderAfter(0);
}

const resolve: SubProcessor['resolve'] = (data, resolveInner) => {
  const nodes = parseBehaviorData(Id, DataSchema, data).nodeList.map(({ behavior, inputIdx }) => ({
    getOperation: resolveInner(behavior),
    inputIdx,
  }));

  return () => {
    // The steps are resolved while the widget is drawn, as they can't read the screen at the time
    // of a press.
    const steps = nodes.map(({ getOperation, inputIdx }) => ({ run: getOperation(), inputIdx }));

    return async (argument: unknown) => {
      const results = [argument];
      for (const { run, inputIdx } of steps) {
        results.push(await v.parse(v.function(), run)(results[inputIdx]));
      }
      return results.at(-1);
    };
  };
};

/** An operation that runs others, one after the other. If one fails, the rest don't run. */
export const ChainingBehavior = { Id, createPayload, resolve };
