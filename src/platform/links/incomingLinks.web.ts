import type { LinkListener } from './incomingLinks';

/** A browser can't open the app's own links, so "#/calendar" after the page's address means "runvik://calendar". */
export const listenToIncomingLinks = (listener: LinkListener) => {
  const report = () => {
    const { hash } = window.location;
    if (hash.startsWith('#/')) {
      // Removes the link from the address, so that a reload does not open it again.
      window.history.replaceState(
        window.history.state,
        '',
        window.location.pathname + window.location.search,
      );
      // False even for the link that started the app: only Android delivers such a link again later.
      listener(`runvik://${hash.slice(2)}`, false);
    }
  };
  report();
  window.addEventListener('hashchange', report);
  return () => window.removeEventListener('hashchange', report);
};
