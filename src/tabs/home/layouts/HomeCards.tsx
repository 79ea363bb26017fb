import { Children, type ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { scaleModerate } from 'ui-components';
import { useDemoOverlaySize } from '@/auth/demo/useDemoOverlaySize';
import { CardErrorBoundary } from '@/common/cards/CardErrorBoundary';
import sharedStyles from '@/common/styles/sharedStyles';

/** A layout's cards in a column, with space for `DemoOverlayView`. */
export const HomeCards = ({ name, children }: { name: string; children: ReactNode }) => {
  const { height: demoHeight } = useDemoOverlaySize();
  return (
    <ScrollView
      testID={name}
      style={sharedStyles.flex1}
      contentContainerStyle={{ paddingBottom: demoHeight + scaleModerate(24) }}
    >
      {Children.map(children, (card) => (
        <CardErrorBoundary>{card}</CardErrorBoundary>
      ))}
    </ScrollView>
  );
};
