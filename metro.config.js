const path = require('node:path');

const { getDefaultConfig, mergeConfig } = require('@react-native/metro-config');

const buildFolder = path.join(__dirname, 'build').replaceAll(/[^\w/]/g, String.raw`\$&`);

module.exports = mergeConfig(getDefaultConfig(__dirname), {
  resolver: {
    // Only the project's own: libraries have folders of that name too.
    blockList: [new RegExp(`^${buildFolder}(/|$)`)],
    resolveRequest: (context, name, platform) =>
      name === 'graphql'
        ? { type: 'sourceFile', filePath: path.join(__dirname, 'tooling/phone/graphql.js') }
        : context.resolveRequest(context, name, platform),
  },
});
