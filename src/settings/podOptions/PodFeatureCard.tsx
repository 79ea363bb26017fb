import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import { CachedImageBackground } from '@/common/pictures/CachedImageBackground';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { cardBorderRadius } from '@/common/styles/sharedStyles';
import type { PodFeature } from '@/core/appSettings/DeviceOptions';
import { withLineBreaks } from '@/core/text';

export const PodFeatureCard = ({ title, description, imageBackgroundSrc, bottomText }: PodFeature) => (
  <View style={styles.card}>
    <CachedImageBackground useCache source={imageBackgroundSrc} style={styles.picture}>
      <LinearGradient colors={SHADE} locations={[0.3, 0.9]} style={StyleSheet.absoluteFill} />
      <BodyText style={styles.title} isHeading>
        {withLineBreaks(title)}
      </BodyText>
      <BodyText style={styles.text}>{description}</BodyText>
    </CachedImageBackground>
    {bottomText ? <BodyText style={styles.footer}>{bottomText}</BodyText> : null}
  </View>
);

const SHADE = [`${appColors.PRIMARY_HALVORN_BLACK}00`, appColors.PRIMARY_HALVORN_BLACK] as const;

const styles = StyleSheet.create({
  card: {
    flex: 1,
    borderRadius: cardBorderRadius,
    overflow: 'hidden',
    backgroundColor: appColors.HALVORN_GREY_1_292_F_33,
  },
  picture: { flex: 1, justifyContent: 'flex-end', padding: scaleModerate(16) },
  title: appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_1,
  text: { ...appTypography.MARK_PRO_DARK_THEME_BODY_BODY_1, marginTop: scaleModerate(8) },
  footer: {
    ...appTypography.MARK_PRO_DARK_THEME_BODY_BODY_2,
    color: appColors.PRIMARY_HALVORN_ORANGE,
    textAlign: 'center',
    padding: scaleModerate(16),
  },
});
