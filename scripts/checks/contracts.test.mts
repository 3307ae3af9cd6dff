import { allGenerators } from '@react-native/codegen/lib/generators/RNCodegen.js';
import { TypeScriptParser } from '@react-native/codegen/lib/parsers/typescript/parser.js';
import { expect, test } from 'vitest';

import { specifyContracts } from './specifyContracts.mts';

const GENERATORS = {
  android: [
    allGenerators.generateModuleJavaSpec,
    allGenerators.generateModuleJniCpp,
    allGenerators.generateModuleJniH,
  ],
  ios: [allGenerators.generateModuleObjCpp],
};

/** Why a native shell couldn't be built from the specification, if so. */
function findObstacles([moduleName, specification]: [string, string]): string[] {
  return Object.entries(GENERATORS).flatMap(([system, generators]) => {
    try {
      const schema = new TypeScriptParser().parseString(specification, `Native${moduleName}.ts`);
      for (const generate of generators) generate('Rivuze', schema, undefined, false);
      return [];
    } catch (error) {
      return [`${moduleName} for ${system}: ${String(error)}`];
    }
  });
}

test("the toolkit's code generator takes the contract of each native module", () => {
  const specifications = [...specifyContracts()];
  expect(specifications.length).toBeGreaterThan(70);
  expect(specifications.flatMap(findObstacles)).toEqual([]);
});
