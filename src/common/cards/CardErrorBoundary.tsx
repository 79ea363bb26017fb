import type { ReactNode } from 'react';
import { ErrorBoundary } from '@/common/loading/ErrorBoundary';
import { LoadFailedView } from '@/common/loading/LoadFailedView';
import { translate } from '@/i18n/translate';
import CardContainer from './CardContainer';

/** Shows an error in place of a card that fails to render, so that the other cards stay on the screen. */
export const CardErrorBoundary = ({ children }: { children: ReactNode }) => (
  <ErrorBoundary
    renderFallback={(retry) => (
      <CardContainer testID="cardFault">
        <LoadFailedView onRetry={retry} message={translate('error.Something doesnt look right')} />
      </CardContainer>
    )}
  >
    {children}
  </ErrorBoundary>
);
