import type { KeyboardEvent } from 'react';

const STEPS: Record<string, -1 | 1 | undefined> = { ArrowLeft: -1, ArrowRight: 1 };

/** The arrow keys choose the tab beside the focused one, as on other web pages. */
const chooseNeighbour = (event: KeyboardEvent<HTMLElement>) => {
  const tabs: Element[] = [...event.currentTarget.querySelectorAll('[role=tab]')];
  const focused = document.activeElement;
  const step = STEPS[event.key];
  if (!focused || !step || !tabs.includes(focused)) return;
  const next = tabs[tabs.indexOf(focused) + step];
  if (!(next instanceof HTMLElement)) return;
  event.preventDefault();
  next.focus();
  next.click();
};

export const tabKeyboardProps = { onKeyDown: chooseNeighbour };
