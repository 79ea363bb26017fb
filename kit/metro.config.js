const config = require('../metro.config');

const ENTRY = './index.ts';

/** The app's own bundler configuration, but with the kit's page as the entry point instead of the app. */
config.resolver.resolveRequest = (context, name, platform) =>
  context.resolveRequest(context, name === ENTRY ? './kit/index.ts' : name, platform);

module.exports = config;
