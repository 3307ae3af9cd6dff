module.exports = {
  presets: ['module:@react-native/babel-preset'],
  // The preset leaves `export * as` as it is, and `graphql` has one.
  plugins: ['@babel/plugin-transform-export-namespace-from'],
};
