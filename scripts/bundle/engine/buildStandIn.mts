import { build } from 'esbuild';

import { projectRoot } from '../../../tooling/browser/resolution.mts';

export interface StandIn {
  code: string;
  map: string;
}

/** The stand-in for the native shell as one script, with the simulated phone and a file's visits. */
export async function buildStandIn(visitsFile: string): Promise<StandIn> {
  const shell = './simulator/native-shell';
  const { outputFiles } = await build({
    stdin: {
      contents: `
        import '${shell}/surroundings/intl';
        import { startVisit } from '${shell}/startVisit';
        import * as visits from './${visitsFile}';
        startVisit(visits);
      `,
      resolveDir: projectRoot,
    },
    bundle: true,
    write: false,
    outfile: 'standIn.js',
    sourcemap: 'external',
    sourcesContent: false,
    format: 'iife',
    target: 'es2018',
    // The phone's engine loses the result of an async arrow function with a default parameter, so
    // these are compiled.
    supported: { 'async-await': false },
    platform: 'neutral',
    mainFields: ['browser', 'module', 'main'],
    conditions: ['browser'],
    inject: [`${shell}/surroundings/index.ts`],
    define: { globalThis: 'simulatorGlobal', 'process.env.NODE_ENV': '"production"' },
    absWorkingDir: projectRoot,
    logLevel: 'warning',
  });
  const textOf = (ending: string) =>
    outputFiles.find(({ path }) => path.endsWith(ending))?.text ?? '';
  return { code: textOf('.js'), map: textOf('.map') };
}
