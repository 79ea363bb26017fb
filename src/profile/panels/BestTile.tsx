import { StyleSheet, View } from 'react-native';
import { Icon, scaleModerate, Touchable } from 'ui-components';
import { useHiddenInCapture } from 'ui-components/images/captureContext';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { cardBorderRadius } from '@/common/styles/cardStyles';
import { getMetricDisplayNameLocalised, type MetricKey } from '@/core/reference/metrics';
import { formatNumber } from '@/i18n/format';
import { translate, translateUnit } from '@/i18n/translate';

interface BestTileProps {
  metric: MetricKey;
  value: number | undefined;
  unit: string;
  onPress: () => void;
}

/** A player's best figure. A tap opens its trend. */
export const BestTile = ({ metric, value, unit, onPress }: BestTileProps) => {
  const hiddenInCapture = useHiddenInCapture();
  return (
    <Touchable style={styles.tile} onPress={onPress}>
      <BodyText style={appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1} numberOfLines={1}>
        {getMetricDisplayNameLocalised(metric).toUpperCase()}
      </BodyText>
      <BodyText style={styles.value} numberOfLines={1} adjustsFontSizeToFit>
        {formatNumber(value)}
      </BodyText>
      <BodyText style={appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1}>
        {unit && translateUnit(unit)}
      </BodyText>
      <View style={[styles.details, hiddenInCapture.removed]}>
        <Icon name="icon24PxDetails" size={16} color={appColors.PRIMARY_HALVORN_ORANGE} />
        <BodyText style={styles.detailsText}>{translate('common.Details').toUpperCase()}</BodyText>
      </View>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  tile: {
    width: '47%',
    alignItems: 'center',
    paddingVertical: scaleModerate(16),
    paddingHorizontal: scaleModerate(8),
    borderRadius: cardBorderRadius,
    // Without this border, the tiles would run into each other on a black page.
    borderWidth: 1,
    borderColor: appColors.GREYS_GREY_2,
    backgroundColor: appColors.PRIMARY_HALVORN_BLACK,
  },
  value: { ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_1, marginTop: scaleModerate(8) },
  details: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleModerate(6),
    marginTop: scaleModerate(16),
  },
  detailsText: {
    ...appTypography.MARK_PRO_DARK_THEME_BUTTON_BUTTON_2,
    color: appColors.PRIMARY_HALVORN_ORANGE,
  },
});
