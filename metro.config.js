const { mkdirSync, readdirSync, readFileSync, writeFileSync } = require('node:fs');
const { dirname, extname, join } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const ICONS = 'glyphmaps/MaterialCommunityIcons.json';
const SOURCES = join(__dirname, 'src');

/** The list of icons is a tenth of the code that the first screen waits for, and all but a few are never drawn. */
function usedIcons() {
  const all = require(`@expo/vector-icons/build/vendor/react-native-vector-icons/${ICONS}`);
  const used = {};
  for (const file of readdirSync(SOURCES, { recursive: true }))
    if (['.ts', '.tsx'].includes(extname(file)))
      for (const [, name] of readFileSync(join(SOURCES, file), 'utf8').matchAll(/['"]([a-z\d-]+)['"]/g))
        if (name in all) used[name] = all[name];
  const filePath = join(__dirname, '.expo/icons.json');
  mkdirSync(dirname(filePath), { recursive: true });
  writeFileSync(filePath, JSON.stringify(used));
  return { type: 'sourceFile', filePath };
}

const config = getDefaultConfig(__dirname);
const icons = usedIcons();
config.resolver.resolveRequest = (context, name, platform) =>
  // While the app is written, icons come and go.
  name.endsWith(ICONS) && !context.dev ? icons : context.resolveRequest(context, name, platform);

// A module begins when it is first needed, not when one that names it does.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// Bengali takes half the room as it is written.
config.transformer.minifierConfig.output.ascii_only = false;

module.exports = config;
