import { type SyntheticEvent, useEffect, useEffectEvent, useState } from 'react';
import { withDeadline } from '@/platform/device/withDeadline';
import type { WebPageProps } from './WebPage';

const DEADLINE_MS = 15_000;

/** An iframe reports no error when its page fails to load, so a separate request checks the page first. */
const isPageThere = (url: string) =>
  withDeadline(DEADLINE_MS, undefined, (signal) => fetch(url, { mode: 'no-cors', signal })).then(
    // The browser hides the status of another server's answer (`opaque`), so any answer counts.
    ({ ok, type }) => ok || type === 'opaque',
    () => false,
  );

/** The browser gives no access to another server's page, so the script does not run there. */
const runInside = ({ contentDocument }: HTMLIFrameElement, script: string) => {
  const element = contentDocument?.createElement('script');
  if (element) {
    element.textContent = script;
    contentDocument?.body.append(element);
  }
};

const openLinksBy = ({ contentDocument }: HTMLIFrameElement, onLink: (url: string) => void) => {
  for (const link of contentDocument?.links ?? []) {
    link.onclick = (event) => {
      event.preventDefault();
      onLink(link.href);
    };
  }
};

export const WebPage = ({ url, script, onLoaded, onFailed, onLink }: WebPageProps) => {
  const [isThere, setIsThere] = useState(false);
  const fail = useEffectEvent(onFailed);
  useEffect(() => {
    isPageThere(url).then((answer) => (answer ? setIsThere(true) : fail()));
  }, [url]);

  const finish = ({ currentTarget }: SyntheticEvent<HTMLIFrameElement>) => {
    runInside(currentTarget, script);
    openLinksBy(currentTarget, onLink);
    onLoaded();
  };
  return isThere && <iframe title={url} src={url} onLoad={finish} style={{ flex: 1, border: 'none' }} />;
};
