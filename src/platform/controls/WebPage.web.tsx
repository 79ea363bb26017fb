import { type SyntheticEvent, useEffect, useEffectEvent, useState } from 'react';
import { withDeadline } from '@/platform/device/withDeadline';
import type { WebPageProps } from './WebPage';

const DEADLINE_MS = 15_000;

/** An iframe reports no error when its page fails to load, so a separate request checks the page first. */
const isPageReachable = (url: string) =>
  withDeadline(DEADLINE_MS, undefined, (signal) => fetch(url, { mode: 'no-cors', signal })).then(
    // The browser hides the status of another server's answer (`opaque`), so any answer counts.
    ({ ok, type }) => ok || type === 'opaque',
    () => false,
  );

/** The browser gives no access to another server's page, so the script does not run there. */
const runScript = ({ contentDocument }: HTMLIFrameElement, script: string) => {
  const element = contentDocument?.createElement('script');
  if (element) {
    element.textContent = script;
    contentDocument?.body.append(element);
  }
};

const reportLinkTaps = ({ contentDocument }: HTMLIFrameElement, onLink: (url: string) => void) => {
  for (const link of contentDocument?.links ?? []) {
    link.onclick = (event) => {
      event.preventDefault();
      onLink(link.href);
    };
  }
};

export const WebPage = ({ url, script, onLoaded, onFailed, onLink }: WebPageProps) => {
  const [isReachable, setIsReachable] = useState(false);
  const reportFailure = useEffectEvent(onFailed);
  useEffect(() => {
    isPageReachable(url).then((isFound) => (isFound ? setIsReachable(true) : reportFailure()));
  }, [url]);

  const finish = ({ currentTarget }: SyntheticEvent<HTMLIFrameElement>) => {
    runScript(currentTarget, script);
    reportLinkTaps(currentTarget, onLink);
    onLoaded();
  };
  return isReachable && <iframe title={url} src={url} onLoad={finish} style={{ flex: 1, border: 'none' }} />;
};
