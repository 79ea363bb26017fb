const config = require('../../../metro.config');

const ENTRY = './index.ts';

/** The app's own bundler, which begins with the bare app in place of ours. */
config.resolver.resolveRequest = (context, name, platform) =>
  context.resolveRequest(context, name === ENTRY ? './scripts/bench/bare/index.tsx' : name, platform);

module.exports = config;
