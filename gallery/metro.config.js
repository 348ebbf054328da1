const { getDefaultConfig } = require('expo/metro-config');
const { projectRoot, cacheVersion } = require('../metro.config');

// An app of its own, with the packages and the kit of the folder above.
module.exports = { ...getDefaultConfig(__dirname), watchFolders: [projectRoot], cacheVersion };
