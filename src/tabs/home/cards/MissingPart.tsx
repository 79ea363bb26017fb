import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { scaleModerate } from 'ui-components';
import CardContainer from '@/common/cards/CardContainer';
import { BusyIndicator } from '@/common/components/BusyIndicator';
import { LoadFailedView } from '@/common/loading/LoadFailedView';
import { homeCardStyle } from '@/common/styles/homeCardStyle';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { loadHomePart, type Part } from '@/tabs/home/loadHome';

interface MissingPartProps {
  part: Part;
  /** The title of the missing card. */
  title: string;
}

/** Takes the place of a card whose data failed to load, and offers to try again. Otherwise draws nothing. */
export const MissingPart = ({ part, title }: MissingPartProps) => {
  const dispatch = useAppDispatch();
  const isMissing = useAppSelector(({ home }) => home.missingParts.includes(part));
  const [isBusy, setIsBusy] = useState(false);

  const tryAgain = async () => {
    setIsBusy(true);
    await dispatch(loadHomePart(part));
    setIsBusy(false);
  };
  return (
    isMissing && (
      <CardContainer title={title} cardContainerStyle={homeCardStyle}>
        {isBusy ? <BusyIndicator containerStyle={styles.busy} /> : <LoadFailedView onRetry={tryAgain} />}
      </CardContainer>
    )
  );
};

const styles = StyleSheet.create({ busy: { height: scaleModerate(100) } });
