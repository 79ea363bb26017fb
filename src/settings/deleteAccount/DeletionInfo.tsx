import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import appTypography from '@/common/styles/appTypography';
import { translate } from '@/i18n/translate';

const Heading = ({ children }: { children: string }) => (
  <BodyText style={styles.heading} isHeading>
    {children}
  </BodyText>
);

const BulletList = ({ points }: { points: readonly string[] }) =>
  points.map((point) => (
    <View key={point} style={styles.point}>
      <BodyText style={styles.text}>•</BodyText>
      <BodyText style={[styles.text, styles.pointText]}>{point}</BodyText>
    </View>
  ));

/** Explains what deleting the account means, and how it works. */
export const DeletionInfo = () => (
  <>
    <Heading>{translate('accountDelete.delete-heading-one')}</Heading>
    <BodyText style={styles.text}>{translate('accountDelete.delete-description')}</BodyText>
    <BulletList
      points={[
        translate('accountDelete.info-point-one'),
        translate('accountDelete.info-point-two'),
        translate('accountDelete.info-point-three'),
        translate('accountDelete.info-point-four'),
        translate('accountDelete.info-point-five'),
      ]}
    />
    <Heading>{translate('accountDelete.delete-heading-two')}</Heading>
    <BulletList points={[translate('accountDelete.save-data-info')]} />
    <Heading>{translate('accountDelete.delete-heading-three')}</Heading>
    <BulletList
      points={[
        translate('accountDelete.delete-step-one'),
        translate('accountDelete.delete-step-two'),
        translate('accountDelete.delete-step-three'),
      ]}
    />
  </>
);

const styles = StyleSheet.create({
  heading: {
    ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_3,
    marginTop: scaleModerate(24),
    marginBottom: scaleModerate(8),
  },
  text: appTypography.MARK_PRO_DARK_THEME_BODY_BODY_1,
  point: { flexDirection: 'row', gap: scaleModerate(8), marginTop: scaleModerate(8) },
  pointText: { flex: 1 },
});
