import { Children, type ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { scaleModerate } from 'ui-components';
import { useDemoBand } from '@/auth/demo/useDemoBand';
import { CardErrorBoundary } from '@/common/cards/CardErrorBoundary';
import sharedStyles from '@/common/styles/sharedStyles';

/** A layout's cards in a column, with space for the demo's band. */
export const HomeCards = ({ name, children }: { name: string; children: ReactNode }) => {
  const { height: demoBand } = useDemoBand();
  return (
    <ScrollView
      testID={name}
      style={sharedStyles.flex1}
      contentContainerStyle={{ paddingBottom: demoBand + scaleModerate(24) }}
    >
      {Children.map(children, (card) => (
        <CardErrorBoundary>{card}</CardErrorBoundary>
      ))}
    </ScrollView>
  );
};
