import { bundle } from './bundle';

/** Bundles the app for the browser and starts the local server with it. */
const start = async () => {
  console.log('Bundling the app for the browser …');
  await bundle('web');
  await import('../local-server/start');
};

start().catch((error: unknown) => {
  console.error(error instanceof Error ? error.message : error);
  process.exitCode = 1;
});
