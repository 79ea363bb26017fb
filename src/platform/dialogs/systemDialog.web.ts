import { onBackButton } from '@/platform/device/backButton';
import { screenSize } from '@/platform/screen/screenSize';
import type { Dialog, DialogButton, OpenDialog } from './systemDialog';

const colors = {
  dim: '#000000a0',
  card: '#292f33',
  line: '#3f474d',
  text: '#ffffff',
  action: '#ff5500',
  destructive: '#ff5c5c',
};

const createElement = <Tag extends 'div' | 'h2' | 'p' | 'button' | 'dialog'>(
  tag: Tag,
  style: Partial<CSSStyleDeclaration>,
  text = '',
) => {
  const element = document.createElement(tag);
  Object.assign(element.style, style);
  element.textContent = text;
  return element;
};

const drawText = (tag: 'h2' | 'p', text: string | undefined) =>
  text
    ? [
        createElement(
          tag,
          {
            margin: '8px 20px 0',
            font: tag === 'h2' ? '17px/22px MarkPro-Bold, sans-serif' : '14px/20px MarkPro, sans-serif',
            whiteSpace: 'pre-line',
          },
          text,
        ),
      ]
    : [];

const drawButton = ({ text, style }: DialogButton, onPress: () => void) => {
  const button = createElement(
    'button',
    {
      flex: '1 1 auto',
      minHeight: '48px',
      padding: '12px',
      border: 'none',
      background: 'transparent',
      color: style === 'destructive' ? colors.destructive : style === 'cancel' ? colors.text : colors.action,
      font: '16px/20px MarkPro-Bold, sans-serif',
      cursor: 'pointer',
      // The focus ring is drawn inside the button, since the card would cut it off outside.
      outlineOffset: '-4px',
    },
    text,
  );
  button.type = 'button';
  button.addEventListener('click', onPress);
  return button;
};

const drawCard = ({ kind, title, message, buttons }: Dialog, choose: (position: number) => void) => {
  const hasText = Boolean(title || message);
  const card = createElement('div', {
    paddingTop: hasText ? '12px' : '0',
    width: `${screenSize().width - (kind === 'alert' ? 80 : 16)}px`,
    maxHeight: '80%',
    overflow: 'auto',
    borderRadius: '14px',
    background: colors.card,
    color: colors.text,
    textAlign: 'center',
  });
  const row = createElement('div', {
    display: 'flex',
    flexDirection: kind === 'alert' && buttons.length < 3 ? 'row' : 'column',
    marginTop: hasText ? '20px' : '0',
    borderTop: hasText ? `1px solid ${colors.line}` : 'none',
  });
  const drawn = buttons.map((button, position) => drawButton(button, () => choose(position)));
  row.append(...drawn);
  const cancel = kind === 'options' ? drawn[buttons.findIndex(({ style }) => style === 'cancel')] : undefined;
  // An element that is appended again moves to the end.
  if (cancel) row.append(cancel);
  card.append(...drawText('h2', title), ...drawText('p', message), row);
  return card;
};

const drawLayer = (kind: Dialog['kind']) => {
  const layer = createElement('dialog', {
    display: 'flex',
    flexDirection: 'column',
    alignItems: 'center',
    justifyContent: kind === 'alert' ? 'center' : 'flex-end',
    boxSizing: 'border-box',
    width: '100%',
    height: '100%',
    maxWidth: 'none',
    maxHeight: 'none',
    padding: '8px',
    border: 'none',
    background: colors.dim,
  });
  // The browser must not close the dialog by itself, since some dialogs can't be closed without a choice.
  layer.setAttribute('closedby', 'none');
  layer.setAttribute('role', 'alertdialog');
  return layer;
};

/** Only an element in the browser's top layer stays above every screen and every open `Modal`. */
export const openDialog: OpenDialog = (dialog, onClosed) => {
  let chosen: number | null = null;
  const layer = drawLayer(dialog.kind);
  layer.setAttribute('aria-label', dialog.title ?? dialog.message ?? '');
  layer.append(
    drawCard(dialog, (position) => {
      chosen = position;
      layer.close();
    }),
  );

  const dismiss = () => {
    if (dialog.isCancelable) layer.close();
  };
  layer.addEventListener('click', ({ target }) => {
    if (target === layer) dismiss();
  });
  // The dialog keeps the event, since the same key press would also close an open `Modal` below.
  const onKeyUp = (event: KeyboardEvent) => {
    if (event.key !== 'Escape') return;
    event.stopPropagation();
    dismiss();
  };
  document.addEventListener('keyup', onKeyUp, true);
  const releaseBackButton = onBackButton(() => {
    dismiss();
    return true;
  });

  layer.addEventListener('close', () => {
    document.removeEventListener('keyup', onKeyUp, true);
    releaseBackButton();
    layer.remove();
    onClosed(chosen);
  });
  document.body.append(layer);
  layer.showModal();
};
