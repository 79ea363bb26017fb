import { StyleSheet, View } from 'react-native';
import { scaleByHeight, scaleModerate } from 'ui-components';
import { ShareButton } from 'ui-components/buttons/ShareButton';
import BodyText from '@/common/components/BodyText';
import ScreenHeader from '@/common/components/ScreenHeader';
import appTypography from '@/common/styles/appTypography';

interface SquadSessionHeaderViewProps {
  sessionTitle: string;
  extraDetail: string;
  onBackPress: () => void;
  onSharePress: () => void;
}

export const SquadSessionHeaderView = ({
  sessionTitle,
  extraDetail,
  onBackPress,
  onSharePress,
}: SquadSessionHeaderViewProps) => (
  <ScreenHeader
    headerText={sessionTitle}
    leftIcon="icon24PxArrowLeftBack"
    leftIconFunc={onBackPress}
    rightComponent={
      <View style={styles.right}>
        {/* The header has little room, so a score such as "2 - 1" is shown without its spaces. */}
        <BodyText style={styles.detail}>{extraDetail.replace(/\s/g, '')}</BodyText>
        <ShareButton onSharePress={onSharePress} />
      </View>
    }
  />
);

const styles = StyleSheet.create({
  right: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleModerate(8),
    paddingRight: scaleByHeight(16),
  },
  detail: appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_4,
});
