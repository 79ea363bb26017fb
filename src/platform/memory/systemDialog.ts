import type { Dialog, OpenDialog } from '@/platform/dialogs/systemDialog';

export type { Dialog, DialogButton, OpenDialog } from '@/platform/dialogs/systemDialog';

let open: { dialog: Dialog; onClosed: (chosen: number | null) => void } | undefined;

/** The dialogs of tests: they stay open until the test answers. */
export const openDialog: OpenDialog = (dialog, onClosed) => {
  open = { dialog, onClosed };
};

export const shownDialog = () => open?.dialog;

const close = (chosen: number | null) => {
  const closed = open;
  open = undefined;
  closed?.onClosed(chosen);
};

/** Taps the button with this text. */
export const answerDialog = (text: string) => {
  const position = open?.dialog.buttons.findIndex((button) => button.text === text) ?? -1;
  if (position < 0) {
    throw new Error(`No open dialog has the button "${text}": ${JSON.stringify(open?.dialog)}`);
  }
  close(position);
};

/** Closes the dialog without a choice. */
export const dismissDialog = () => close(null);
