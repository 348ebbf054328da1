// Gives Metro the shared configuration, made for this folder.
module.exports = require('../../scripts/metro.cjs')(__dirname);
