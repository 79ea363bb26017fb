const { request } = require('node:http');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// A module is evaluated when it is first used: a screen's code waits until the screen is opened.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: false, inlineRequires: true },
});

// Build settings are written into the bundled code, so the cache must not mix builds with different settings.
config.cacheVersion = JSON.stringify(
  Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_')),
);

const LOCAL_SERVER = process.env.LOCAL_SERVER ?? 'http://localhost:8090';

const isForServer = (url) => /^\/(api|content|pages|routing|location|push|attention)(\/|\?|$)/.test(url);

/** Forwards a request to the local server, so that the browser's app can call it at the address of its own page. */
const forward = (incoming, answer) => {
  const { method, url, headers } = incoming;
  const outgoing = request(new URL(url, LOCAL_SERVER), { method, headers }, (response) => {
    answer.writeHead(response.statusCode, response.headers);
    response.pipe(answer);
  });
  outgoing.on('error', () => {
    if (!answer.headersSent) answer.writeHead(502);
    answer.end(`Nothing answers at ${LOCAL_SERVER}. "npm run server" starts the local server.`);
  });
  answer.on('close', () => outgoing.destroy());
  incoming.pipe(outgoing);
};

config.server.enhanceMiddleware = (metro) => (incoming, answer, next) =>
  isForServer(incoming.url) ? forward(incoming, answer) : metro(incoming, answer, next);

module.exports = config;
