import type { BandEventData } from '../events/BandEventData';
import { decodeStep } from '../events/decodeStep';
import { generateEventDataStep } from '../events/generateEventDataStep';
import type { MutationVariables } from '../inputs/recordParts';
import { definePlainStep, defineStep } from '../MutationWorkflowContext';
import { createWorkflow } from '../workflow/createWorkflow';
import { isFailure, isSuccess } from '../workflow/Workflow';
import { MUTATION_NAMES, mutations, type BandMutation, type MutationName } from './mutations';
import { subWorkflows, type SubWorkflow } from './subWorkflows';

interface MutationDescriptor {
  mutationName: MutationName;
  mutationGql: BandMutation;
  /** The variables, one item for each call. */
  mutationInputs: MutationVariables[];
}

export interface MutationCall {
  mutationName: MutationName;
  mutationGql: BandMutation;
  variables: MutationVariables;
}

type SubResults = Map<MutationName, ReturnType<SubWorkflow['execute']>>;

const groupByMutationStep = definePlainStep('groupByMutationStep', (events: BandEventData[]) => {
  const groups = new Map<MutationName, BandEventData[]>();
  for (const name of MUTATION_NAMES) {
    const admitted = events.filter(subWorkflows[name].admits);
    if (admitted.length > 0) groups.set(name, admitted);
  }
  return groups;
});

const inputGenerationStep = defineStep(
  'inputGenerationStep',
  (groups: Map<MutationName, BandEventData[]>, context) => {
    const output: SubResults = new Map();
    for (const [name, events] of groups) {
      output.set(name, subWorkflows[name].workflow.execute(context, events));
    }

    const results = [...output.values()];
    return {
      output,
      stepMetrics: {
        WorkflowSuccess: results.filter(isSuccess).length,
        WorkflowFailure: results.filter(isFailure).length,
        ...Object.fromEntries(
          results.flatMap(({ metrics }) => Object.entries(metrics.totalMetrics)),
        ),
      },
      stepMessages: results.flatMap(({ metrics }) => metrics.totalMessages),
    };
  },
);

const mutationGenerationResultStep = defineStep(
  'mutationGenerationResultStep',
  (results: SubResults) => {
    const output: MutationDescriptor[] = [];
    const stepMetrics: Record<string, number> = {};
    for (const [mutationName, result] of results) {
      if (isFailure(result)) {
        stepMetrics[`${mutationName}.Failure`] = 1;
        continue;
      }
      const mutationInputs = result.output;
      output.push({ mutationName, mutationGql: mutations[mutationName], mutationInputs });
      stepMetrics[mutationName] = mutationInputs.length;
    }
    return { output, stepMetrics };
  },
);

const mutationMergeStep = definePlainStep(
  'mutationMergeStep',
  (descriptors: MutationDescriptor[]): MutationCall[] =>
    descriptors.flatMap(({ mutationInputs, ...mutation }) =>
      mutationInputs.map((variables) => ({ ...mutation, variables })),
    ),
);

/**
 * Turns the band's batches into calls, in the order to send them. It sends and stores nothing, and
 * the same batches in the same context always result in the same calls.
 */
export const mutationGenerationWorkflow = createWorkflow([
  decodeStep,
  generateEventDataStep,
  groupByMutationStep,
  inputGenerationStep,
  mutationGenerationResultStep,
  mutationMergeStep,
]);
