import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { HalvornButton, HalvornText, scaleModerate } from 'ui-components';
import uiKitTypography from 'ui-components/theme/uiKitTypography';
import { translate } from '@/i18n/translate';

interface LeaderboardUploadMoreProps {
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Replaces a ranking for which the player has too few sessions. */
export const LeaderboardUploadMore = ({ onPress, style }: LeaderboardUploadMoreProps) => (
  <View style={[styles.column, style]}>
    <HalvornText style={[uiKitTypography.HEADING_3, styles.text]} isHeading>
      {translate('leaderboardsScreen.Upload More Sessions').toUpperCase()}
    </HalvornText>
    <HalvornText style={styles.text}>{translate('leaderboardsScreen.upload more body')}</HalvornText>
    <HalvornButton primary noFlex onPress={onPress}>
      {translate('leaderboardsScreen.Sync a session').toUpperCase()}
    </HalvornButton>
  </View>
);

const styles = StyleSheet.create({
  column: { gap: scaleModerate(16), padding: scaleModerate(20) },
  text: { textAlign: 'center' },
});
