import { LinearGradient } from 'expo-linear-gradient';
import { Animated, StyleSheet } from 'react-native';
import { Icon, scaleByHeight, scaleModerate } from 'ui-components';
import { openExternalUrl } from '@/common/alerts/openExternalUrl';
import ActionButton from '@/common/buttons/ActionButton';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { StoreUrl } from '@/core/config/AppConfig';
import { router } from '@/core/router/router';
import { useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';

interface KinetagBlockViewProps {
  contentTopMargin?: number;
  /** Moves the content further down. */
  contentOffset?: Animated.AnimatedInterpolation<number>;
  /** Where the background becomes fully black, as a fraction of the height. */
  gradientEnd?: number;
  onLearnMorePress?: () => void;
}

/** Covers sample data, says that real data need a pod, and shows a link to the shop. */
export const KinetagBlockView = ({
  contentTopMargin = 0,
  contentOffset,
  gradientEnd = 0.95,
  onLearnMorePress,
}: KinetagBlockViewProps) => {
  const storeLink = useAppSelector(({ util }) => util.storeLink) || StoreUrl;
  const learnMore = () => {
    onLearnMorePress?.();
    router.open('kinetagOptionScreen');
  };
  return (
    <LinearGradient
      colors={[`${appColors.PRIMARY_HALVORN_BLACK}99`, appColors.PRIMARY_HALVORN_BLACK]}
      locations={[0, gradientEnd]}
      style={[styles.cover, { paddingTop: scaleByHeight(contentTopMargin) }]}
    >
      <Animated.View
        style={[
          styles.content,
          contentOffset && [styles.plate, { transform: [{ translateY: contentOffset }] }],
        ]}
      >
        <Icon name="lockWhite" size={scaleModerate(34)} color={appColors.PRIMARY_HALVORN_ORANGE} />
        <BodyText style={styles.title} isHeading>
          {translate('kinetagBlockView.Only available to Halvorn One Pod members')}
        </BodyText>
        <BodyText style={styles.store}>
          {translate('kinetagBlockView.Halvorn One Store').toUpperCase()}
        </BodyText>
        <BodyText style={styles.upgrade}>{translate('kinetagBlockView.Upgrade to Halvorn One')}</BodyText>
        <BodyText style={styles.text}>
          {translate(
            'kinetagBlockView.Track, analyze and improve your soccer performance with personalised insights and training plans',
          )}
        </BodyText>
        <ActionButton primary noFlex buttonStyle={styles.button} onPress={() => openExternalUrl(storeLink)}>
          {translate('common.Visit Store').toUpperCase()}
        </ActionButton>
        <ActionButton textOnlyButton noFlex buttonStyle={styles.button} onPress={learnMore}>
          {translate('common.Learn more about Halvorn One').toUpperCase()}
        </ActionButton>
      </Animated.View>
    </LinearGradient>
  );
};

const centred = { textAlign: 'center' } as const;

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    zIndex: 100,
    paddingHorizontal: scaleModerate(20),
  },
  content: { alignItems: 'center' },
  // Needs its own background, since it moves over texts.
  plate: {
    padding: scaleModerate(16),
    borderRadius: scaleModerate(12),
    backgroundColor: `${appColors.PRIMARY_HALVORN_BLACK}d9`,
  },
  title: {
    ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_3,
    ...centred,
    marginTop: scaleModerate(12),
    marginBottom: scaleModerate(24),
  },
  store: {
    ...appTypography.MARK_PRO_DARK_THEME_BODY_BODY_2,
    color: appColors.PRIMARY_HALVORN_ORANGE,
    marginBottom: scaleModerate(8),
  },
  upgrade: { ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_4, ...centred },
  text: {
    ...appTypography.MARK_PRO_DARK_THEME_BODY_BODY_1,
    ...centred,
    marginTop: scaleModerate(8),
    marginBottom: scaleModerate(16),
  },
  button: { alignSelf: 'stretch', marginTop: scaleModerate(8) },
});
