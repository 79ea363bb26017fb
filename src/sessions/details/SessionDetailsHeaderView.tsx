import { StyleSheet, View } from 'react-native';
import { scaleByHeight, scaleModerate } from 'ui-components';
import { MoreOptionsButton } from 'ui-components/buttons/MoreOptionsButton';
import BodyText from '@/common/components/BodyText';
import ScreenHeader from '@/common/components/ScreenHeader';
import appTypography from '@/common/styles/appTypography';

interface SessionDetailsHeaderViewProps {
  screenTitle: string;
  isGame: boolean;
  /** The score, such as "2 - 1"; empty if none was entered. */
  score: string;
  /** Minutes. */
  trainingDuration?: number;
  onBackPress: () => void;
  onMoreOptionsPress: () => void;
  hideOptions: boolean;
}

export const SessionDetailsHeaderView = ({
  screenTitle,
  isGame,
  score,
  trainingDuration = 0,
  onBackPress,
  onMoreOptionsPress,
  hideOptions,
}: SessionDetailsHeaderViewProps) => {
  const duration = trainingDuration > 0 ? `${trainingDuration}'` : '';
  return (
    <ScreenHeader
      style={styles.header}
      headerText={screenTitle}
      leftIcon="icon24PxArrowLeftBack"
      leftIconFunc={onBackPress}
      rightComponent={
        <View style={styles.right}>
          <BodyText style={styles.result}>{isGame ? score.replace(/\s/g, '') : duration}</BodyText>
          {!hideOptions && <MoreOptionsButton onPress={onMoreOptionsPress} />}
        </View>
      }
    />
  );
};

const styles = StyleSheet.create({
  header: { paddingBottom: scaleModerate(8) },
  right: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleModerate(4),
    paddingRight: scaleByHeight(14),
  },
  result: appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_4,
});
