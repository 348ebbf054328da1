const { dirname } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

/** How the app in a folder is bundled. The packages lie in the folder above this one. */
module.exports = (folder) => {
  const config = getDefaultConfig(folder);
  config.watchFolders = [dirname(__dirname)];

  // Modules are evaluated when they are first used, so that a start pays for what it shows only.
  const { getTransformOptions } = config.transformer;
  config.transformer.getTransformOptions = async (...request) => {
    checkHost(request[1]);
    const { transform } = await getTransformOptions(...request);
    return { transform: { ...transform, inlineRequires: true } };
  };

  // Build settings stand in the transformed code: each set of them has a cache of its own.
  const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
  config.cacheVersion = JSON.stringify(settings.sort());
  return config;
};

/** A released phone must reach the API, and passwords and payslips must not travel in the clear. */
function checkHost({ dev, platform }) {
  const isSafe = /^https:/i.test(process.env.EXPO_PUBLIC_API_HOST ?? '');
  if (!isSafe && !dev && platform !== 'web') {
    throw new Error('EXPO_PUBLIC_API_HOST must begin with https:// in a release build.');
  }
}
