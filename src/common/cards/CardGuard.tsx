import type { ReactNode } from 'react';
import { FaultGuard } from '@/common/loading/FaultGuard';
import { LoadFailedView } from '@/common/loading/LoadFailedView';
import CardContainer from './CardContainer';

/** Lets a card that can't be drawn fail alone. */
export const CardGuard = ({ children }: { children: ReactNode }) => (
  <FaultGuard
    renderFault={(retry) => (
      <CardContainer testID="cardFault">
        <LoadFailedView onRetry={retry} />
      </CardContainer>
    )}
  >
    {children}
  </FaultGuard>
);
