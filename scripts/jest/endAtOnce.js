// Jest lets go of a worker by no longer listening to it, and waits half a second for its end. Taking a gigabyte of
// modules apart would last longer.
process.on('removeListener', (event) => {
  if (event === 'message') process.kill(process.pid, 'SIGKILL');
});
