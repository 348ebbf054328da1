const { join } = require('node:path');
const base = require('../jest.config.js');

/** The preset of one system. The app loads its screens by `import()`, which Jest runs as a `require`. */
function on(system) {
  const { watchPlugins, ...preset } = require(`jest-expo/${system}/jest-preset`);
  const plugins = ['@babel/plugin-transform-dynamic-import'];
  const transform = Object.entries(preset.transform).map(([files, by]) =>
    by[0] === 'babel-jest' ? [files, [by[0], { ...by[1], plugins }]] : [files, by],
  );
  return {
    ...preset,
    displayName: system,
    rootDir: join(__dirname, '..'),
    testMatch: ['<rootDir>/phones/**/*.test.tsx'],
    transform: Object.fromEntries(transform),
    setupFiles: [...preset.setupFiles, '<rootDir>/jest.setup.ts', '<rootDir>/phones/phone.ts'],
    transformIgnorePatterns: base.transformIgnorePatterns,
  };
}

module.exports = { testTimeout: 120_000, projects: [on('android'), on('ios')] };
