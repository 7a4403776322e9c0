module.exports = {
  presets: ['babel-preset-expo'],
  // Of the control kit only what is used gets into the bundles.
  plugins: ['react-native-paper/babel'],
};
