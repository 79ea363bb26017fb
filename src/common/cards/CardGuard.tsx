import type { ReactNode } from 'react';
import { FaultGuard } from '@/common/loading/FaultGuard';
import { LoadFailedView } from '@/common/loading/LoadFailedView';
import { translate } from '@/i18n/translate';
import CardContainer from './CardContainer';

/** Shows an error in place of a card that can't be drawn, so that the cards around it stay. */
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
