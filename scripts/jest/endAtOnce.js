const SOON_MS = 50;

// Jest ends a worker by removing its listener, and then waits only half a second for its end. A worker that has to
// free a gigabyte of modules takes longer, so it is killed here.
process.on('removeListener', (event) => {
  if (event !== 'message' || !process.connected) return;
  // If a worker ends while it is connected, Jest may still write to it, and prints an error.
  process.disconnect();
  setTimeout(() => process.kill(process.pid, 'SIGKILL'), SOON_MS);
});
