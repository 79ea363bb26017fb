import { StyleSheet, View } from 'react-native';
import { scaleByHeight } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { translate } from '@/i18n/translate';
import { AdvicePicture } from './AdvicePicture';
import { adviceStyles } from './adviceStyles';

/** Replaces a session's advice when it was synced too late. */
export const TooLateCard = ({ name }: { name: string }) => (
  <View style={adviceStyles.card}>
    <AdvicePicture
      imageUrl="HomePodFTU1"
      tag={translate('common.Tip')}
      shadeStart={0.3}
      style={styles.picture}
    >
      <BodyText style={appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_1} isHeading>
        {`${translate('tooLateCard.Get your expert tips')}, ${name}`}
      </BodyText>
      <BodyText style={styles.text}>
        {translate(
          'tooLateCard.To get relevant sport science advice from our experts, sync your session by the end of the next day!',
        ).replace('\n', ' ')}
      </BodyText>
    </AdvicePicture>
  </View>
);

const styles = StyleSheet.create({
  picture: { minHeight: scaleByHeight(340) },
  text: { color: `${appColors.PRIMARY_HALVORN_WHITE}99` },
});
