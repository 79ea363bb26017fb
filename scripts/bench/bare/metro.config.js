const config = require('../../../metro.config');

const ENTRY = './index.ts';

/** Bundles with the app's own settings, but starts from the bare app instead of ours. */
config.resolver.resolveRequest = (context, name, platform) =>
  context.resolveRequest(context, name === ENTRY ? './scripts/bench/bare/index.tsx' : name, platform);

module.exports = config;
