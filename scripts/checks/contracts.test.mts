/*
 * Translates the contracts of the native modules and runs each through the toolkit's parser and
 * its generators for both systems. An error becomes a line of text instead of ending the test, so
 * a single run names each module and system that fails.
 */
import { allGenerators } from '@react-native/codegen/lib/generators/RNCodegen.js';
import { TypeScriptParser } from '@react-native/codegen/lib/parsers/typescript/parser.js';
import { expect, test } from 'vitest';

import { translateContracts } from './translateContracts.mts';

const GENERATORS = {
  android: [
    allGenerators.generateModuleJavaSpec,
    allGenerators.generateModuleJniCpp,
    allGenerators.generateModuleJniH,
  ],
  ios: [allGenerators.generateModuleObjCpp],
};

/** Why a native shell couldn't be built from the contract, if so. */
function findObstacles([moduleName, contract]: [string, string]): string[] {
  return Object.entries(GENERATORS).flatMap(([system, generators]) => {
    try {
      const schema = new TypeScriptParser().parseString(contract, `Native${moduleName}.ts`);
      for (const generate of generators) generate('Rivuze', schema, undefined, false);
      return [];
    } catch (error) {
      return [`${moduleName} for ${system}: ${String(error)}`];
    }
  });
}

test("the toolkit's code generator takes the contract of each native module", () => {
  const contracts = [...translateContracts()];
  // An empty list would have no obstacles either, so the count shows that the contracts were
  // found.
  expect(contracts.length).toBeGreaterThan(70);
  expect(contracts.flatMap(findObstacles)).toEqual([]);
});
