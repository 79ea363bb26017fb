import type { LinkListener } from './incomingLinks';

/** A browser has no scheme of ours: "#/calendar" after the page's address stands for "runvik://calendar". */
export const listenToIncomingLinks = (listener: LinkListener) => {
  const report = () => {
    const { hash } = window.location;
    if (hash.startsWith('#/')) {
      // Gone from the address at once, so that a reload does not follow it again.
      window.history.replaceState(
        window.history.state,
        '',
        window.location.pathname + window.location.search,
      );
      listener(`runvik://${hash.slice(2)}`, false);
    }
  };
  report();
  window.addEventListener('hashchange', report);
  return () => window.removeEventListener('hashchange', report);
};
