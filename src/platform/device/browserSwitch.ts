/** What the page's address says of a name: `?insets=24,48` answers "24,48" for "insets". */
export const browserSwitch = (name: string) => new URLSearchParams(window.location.search).get(name);
