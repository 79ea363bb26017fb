import type { ReactNode } from 'react';
import { FaultGuard } from '@/common/loading/FaultGuard';
import { LoadFailedView } from '@/common/loading/LoadFailedView';
import { translate } from '@/i18n/translate';
import CardContainer from './CardContainer';

/** Lets a card that can't be drawn fail alone. */
export const CardGuard = ({ children }: { children: ReactNode }) => (
  <FaultGuard
    renderFault={(retry) => (
      <CardContainer testID="cardFault">
        <LoadFailedView onRetry={retry} message={translate('error.Something doesnt look right')} />
      </CardContainer>
    )}
  >
    {children}
  </FaultGuard>
);
