import { useState } from 'react';
import { SlidingLayer } from '@/app/shell/SlidingLayer';
import { OPEN_PRO_MATCH_MODAL } from '@/core/events/AppEventBus';
import { useAppEvent } from '@/core/events/useAppEvent';
import { translate } from '@/i18n/translate';
import { ProComparisonPage } from './ProComparisonPage';

interface Opening {
  sessionId: number;
  /** The page's React key, so that the page starts with new state each time it opens. */
  openedAt: number;
}

/** Shows a player's session beside a professional's, on top of the screen that asked for it. */
export const ProComparisonModal = () => {
  const [opening, setOpening] = useState<Opening | null>(null);
  const [isOpen, setIsOpen] = useState(false);

  useAppEvent(OPEN_PRO_MATCH_MODAL, (sessionId) => {
    setOpening({ sessionId, openedAt: Date.now() });
    setIsOpen(true);
  });

  const close = () => setIsOpen(false);
  return (
    <SlidingLayer
      isOpen={isOpen}
      name={translate('common.You matched with a pro!')}
      onClose={close}
      testID="proComparison"
    >
      {opening && (
        <ProComparisonPage
          key={opening.openedAt}
          sessionId={opening.sessionId}
          isOpen={isOpen}
          onClose={close}
        />
      )}
    </SlidingLayer>
  );
};
