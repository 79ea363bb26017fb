import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Avatar, HalvornButton, HalvornOneCard, HalvornText, scaleModerate } from 'ui-components';
import uiKitColors from 'ui-components/theme/uiKitColors';
import uiKitTypography from 'ui-components/theme/uiKitTypography';
import { useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { Laureate } from './Laureate';

interface GetOnBoardCardProps {
  title: string;
  onSync: () => void;
  /** Left out when the player is in no leaderboard of this year either. */
  onYearly?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Invites a player who is in no leaderboard of this month. */
export const GetOnBoardCard = ({ title, onSync, onYearly, style }: GetOnBoardCardProps) => {
  const avatar = useAppSelector(({ profile }) => profile.avatar);
  return (
    <HalvornOneCard title={title} cardContainerStyle={style} cardBodyStyle={styles.body}>
      <HalvornText style={uiKitTypography.BODY_2}>
        {translate('leaderboardsScreen.Get on the board!').toUpperCase()}
      </HalvornText>
      <Laureate color={uiKitColors.GREEN} height={scaleModerate(72)} style={styles.wreath}>
        <Avatar profileImage={avatar} />
      </Laureate>
      <HalvornText>{translate('leaderboardsScreen.Every day you can')}</HalvornText>
      <HalvornButton primary noFlex onPress={onSync}>
        {translate('leaderboardsScreen.Sync a session').toUpperCase()}
      </HalvornButton>
      {onYearly && (
        <HalvornButton secondary noFlex onPress={onYearly}>
          {translate('leaderboardsScreen.Year Leaderboard').toUpperCase()}
        </HalvornButton>
      )}
    </HalvornOneCard>
  );
};

const styles = StyleSheet.create({
  body: { padding: 20, gap: scaleModerate(24) },
  wreath: { alignSelf: 'flex-start' },
});
