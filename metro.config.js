const path = require('node:path');

const { getDefaultConfig, mergeConfig } = require('@react-native/metro-config');

const buildFolder = path.join(__dirname, 'build').replaceAll(/[^\w/]/g, String.raw`\$&`);

/** Libraries of which the phone gets only what is used, by the file in `tooling/phone` that lists it. */
const reducedLibraries = new Map([
  ['graphql', 'graphql.js'],
  ['@smithy/core/client', 'smithyCore.js'],
  ['@smithy/core/protocols', 'smithyCore.js'],
  ['@smithy/core/serde', 'smithyCore.js'],
]);

module.exports = mergeConfig(getDefaultConfig(__dirname), {
  resolver: {
    // Only the project's own: libraries have folders of that name too.
    blockList: [new RegExp(`^${buildFolder}(/|$)`)],
    resolveRequest(context, name, platform) {
      const file = reducedLibraries.get(name);
      return file
        ? { type: 'sourceFile', filePath: path.join(__dirname, 'tooling/phone', file) }
        : context.resolveRequest(context, name, platform);
    },
  },
});
