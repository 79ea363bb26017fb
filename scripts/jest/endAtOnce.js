const SOON_MS = 50;

// Jest lets go of a worker by no longer listening to it, and waits half a second for its end. Taking a gigabyte of
// modules apart would last longer.
process.on('removeListener', (event) => {
  if (event !== 'message' || !process.connected) return;
  // To a worker that ends while it is connected Jest may still write, and prints that it could not.
  process.disconnect();
  setTimeout(() => process.kill(process.pid, 'SIGKILL'), SOON_MS);
});
