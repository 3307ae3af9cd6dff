// npm run bundle: the release bundles for both phone platforms, proved to hold no simulator and to
// start. Source maps lie beside them.
import { mkdir, readFile, rm } from 'node:fs/promises';
import { dirname, join, relative } from 'node:path';

import { projectRoot } from '../tooling/browser/resolution.mts';
import { bundleFiles, bundleFolder, listBundleSizes } from './bundle/bundleFiles.mts';
import { engineName } from './bundle/engine/engine.mts';
import { runVisits } from './bundle/engine/runVisits.mts';
import { findStowaways } from './bundle/findStowaways.mts';
import { exitWith } from './shared/exitWith.mts';
import { runProgram, runTool } from './shared/runTool.mts';

async function bundle(platform: 'android' | 'ios') {
  console.log(`Bundling for ${platform}…`);
  const file = bundleFiles[platform];
  const mapFile = `${file}.map`;
  await mkdir(dirname(file), { recursive: true });

  const { succeeded, output } = await runTool('react-native', [
    'bundle',
    `--platform=${platform}`,
    '--dev=false',
    '--entry-file=index.js',
    `--bundle-output=${file}`,
    `--sourcemap-output=${mapFile}`,
    `--assets-dest=${dirname(file)}`,
  ]);
  if (!succeeded) exitWith(output);

  const stowaways = findStowaways(await readFile(mapFile, 'utf8'), projectRoot);
  if (stowaways.length > 0) {
    exitWith(`The ${platform} bundle holds what no release may hold:\n${stowaways.join('\n')}`);
  }
}

/**
 * Joins the two source maps. The compiler's only leads back to the bundle, and the bundler's from
 * there to the sources.
 */
async function compileToBytecode(platform: 'android' | 'ios') {
  const [bundleFile, file] = [bundleFiles[platform], bundleFiles[`${platform} bytecode`]];
  const system = process.platform === 'darwin' ? 'osx-bin' : 'linux64-bin';
  const compiler = join(projectRoot, 'node_modules/hermes-compiler/hermesc', system, 'hermesc');
  const compiling = ['-emit-binary', '-O', '-w', '-output-source-map', '-out', file, bundleFile];
  const composer = join(projectRoot, 'node_modules/react-native/scripts/compose-source-maps.js');
  const composing = [composer, `${bundleFile}.map`, `${file}.map`, '-o', `${file}.map`];

  for (const [program, args] of [
    [compiler, compiling],
    [process.execPath, composing],
  ] as const) {
    const { succeeded, output } = await runProgram(program, args);
    if (!succeeded) exitWith(`The ${platform} bundle couldn't be compiled to bytecode:\n${output}`);
  }
}

await rm(bundleFolder, { recursive: true, force: true });
await bundle('android');
await bundle('ios');
console.log('Compiling to bytecode…');
await Promise.all([compileToBytecode('android'), compileToBytecode('ios')]);

console.log(`\nIn ${relative(projectRoot, bundleFolder)}:`);
for (const { name, size } of listBundleSizes()) console.log(`  ${name.padEnd(18)}${size}`);
console.log('Neither bundle holds any of the simulator, a test or a browser variant.');

console.log(`\nOn a stand-in for the native shell, in ${engineName}:`);
const succeeded = await runVisits('scripts/bundle/starts.mts');
process.exit(succeeded ? 0 : 1);
