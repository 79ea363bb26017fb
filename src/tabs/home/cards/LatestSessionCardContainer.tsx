import { StyleSheet } from 'react-native';
import { scaleModerate } from 'ui-components';
import CardContainer from '@/common/cards/CardContainer';
import { BusyIndicator } from '@/common/components/BusyIndicator';
import { LoadFailedView } from '@/common/loading/LoadFailedView';
import { homeCardStyle } from '@/common/styles/homeCardStyle';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { LATEST_SESSION_LOADING_ID } from '@/sessions/latest/latestSession';
import { refreshHome } from '@/tabs/home/loadHome';
import { LatestSessionCard } from './LatestSessionCard';

/** The latest session, or why it is not there. Draws nothing for a player without sessions. */
export const LatestSessionCardContainer = () => {
  const dispatch = useAppDispatch();
  const session = useAppSelector(({ home }) => home.latestSession.latestSession);
  const status = useAppSelector(({ home }) => home.latestSessionStatus);
  const playerId = useAppSelector(({ userData }) => userData.playerId);
  const isLoading = useAppSelector(({ loading }) => Boolean(loading[LATEST_SESSION_LOADING_ID + playerId]));

  if (session) {
    return <LatestSessionCard session={session} />;
  }
  if (status === 'arrived' || playerId === null) {
    return null;
  }
  return (
    <CardContainer ignoreHeader cardContainerStyle={homeCardStyle}>
      {status === 'failed' && !isLoading ? (
        // Loads the whole home screen again: other parts that failed may have no button of their own.
        <LoadFailedView onRetry={() => dispatch(refreshHome())} />
      ) : (
        <BusyIndicator containerStyle={styles.busy} />
      )}
    </CardContainer>
  );
};

const styles = StyleSheet.create({ busy: { height: scaleModerate(220) } });
