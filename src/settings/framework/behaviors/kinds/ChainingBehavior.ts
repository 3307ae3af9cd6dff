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
  /** Whose result the step takes: 0 means the chain's own argument, 1 the first step. */
  inputIdx: v.pipe(v.number(), v.integer()),
});
const DataSchema = v.object({ mode: v.string(), nodeList: v.array(NodeSchema) });

/** Not a promise, in spite of `then`: finish it with `final` before it meets an `await`. */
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
    // Now, while the widget draws: by the time of a press, a step couldn't read the screen.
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

/** An operation that runs others, each when the one before is through. A failure ends it. */
export const ChainingBehavior = { Id, createPayload, resolve };
