/** A parameter of the page's address: with `?insets=24,48` it is "24,48" for "insets". */
export const getUrlParameter = (name: string) => new URLSearchParams(window.location.search).get(name);
