import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import { AnimatedNumber } from '@/common/charts/AnimatedNumber';
import { LevelBar } from '@/common/charts/LevelBar';
import BodyText from '@/common/components/BodyText';
import { Loaded } from '@/common/loading/Loaded';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { isSoccerFromSportId } from '@/core/reference/sports';
import { useAppSelector } from '@/core/store/hooks';
import { isStrvSubAccount } from '@/core/userTypes';
import { translate, translateUnit } from '@/i18n/translate';
import { isIOS } from '@/platform/device/os';
import type { SessionComparisonCard } from '@/sessions/details/SessionDetailsCards';
import type { CardProps } from './CardProps';
import { infoModalOrderIndexes, SessionDetailsCard } from './SessionDetailsCard';
import { TrendsButton } from './TrendsButton';

/** The bar's level, and the texts below it: a heading, a value and its unit. */
interface ComparisonPercentBarProps {
  percentage: number | undefined;
  metaHeading: string;
  metaValue: number | undefined;
  metaUnit: string | undefined;
  skipAnimation: boolean;
}

const ComparisonPercentBar = ({
  percentage = 0,
  metaHeading,
  metaValue,
  metaUnit,
  skipAnimation,
}: ComparisonPercentBarProps) => (
  <View style={styles.column}>
    <View style={styles.track}>
      <LevelBar
        percentage={percentage}
        width={scaleModerate(6)}
        glows={isIOS()}
        skipAnimation={skipAnimation}
      />
    </View>
    <BodyText style={appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_4}>{metaHeading}</BodyText>
    <AnimatedNumber
      value={metaValue}
      skipAnimation={skipAnimation}
      style={appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_2}
    />
    {/* Without a unit, a blank keeps the line, so that all bars are equally tall. */}
    <BodyText style={styles.unit}>{(metaValue !== undefined && metaUnit) || ' '}</BodyText>
  </View>
);

interface ComparisonCardViewProps extends CardProps {
  comparisonDetails: SessionComparisonCard | undefined;
}

/** Compares a match with its target and, in soccer, with professionals. */
export const ComparisonCardView = ({
  metricId,
  isShareable,
  playerId,
  skipAnimation,
  sportId,
  load,
  comparisonDetails,
}: ComparisonCardViewProps) => {
  const userType = useAppSelector(({ userData }) => userData.userType);
  // There are values of professionals only for soccer. Players whose team manages their account don't see them.
  const hasPro = isSoccerFromSportId(sportId) && !isStrvSubAccount(userType);
  if (!comparisonDetails && load.status === 'arrived') {
    return null;
  }

  const content = (card: SessionComparisonCard) => {
    const common = { metaUnit: translateUnit(card.unit), skipAnimation };
    return (
      <View style={styles.content}>
        <View style={styles.bars}>
          <ComparisonPercentBar
            {...common}
            percentage={card.youPercentage}
            metaHeading={translate('common.You')}
            metaValue={card.value}
          />
          <ComparisonPercentBar
            {...common}
            percentage={card.communityPercentage}
            metaHeading={translate('common.Target')}
            metaValue={card.community}
          />
          {hasPro && (
            <ComparisonPercentBar
              {...common}
              percentage={card.proPercentage}
              metaHeading={translate('comparisonCardView.Pro')}
              metaValue={card.pro}
            />
          )}
        </View>
        <TrendsButton
          metricId={metricId}
          playerId={playerId}
          label={translate('comparisonCardView.View Trends')}
        />
      </View>
    );
  };

  return (
    <SessionDetailsCard
      metricKey={metricId}
      heading={translate('comparisonCardView.Comparison')}
      isShareable={isShareable && comparisonDetails !== undefined}
      infoModalIndex={infoModalOrderIndexes.sessionDetails.ComparisonCard}
    >
      <Loaded load={load} hasContent={comparisonDetails !== undefined}>
        {() => comparisonDetails && content(comparisonDetails)}
      </Loaded>
    </SessionDetailsCard>
  );
};

const styles = StyleSheet.create({
  content: { height: scaleModerate(310) },
  bars: { flex: 1, flexDirection: 'row', marginBottom: scaleModerate(20) },
  column: { flex: 1, alignItems: 'center' },
  track: {
    flex: 1,
    alignSelf: 'stretch',
    alignItems: 'center',
    marginTop: scaleModerate(16),
    marginBottom: scaleModerate(8),
    borderBottomWidth: 1,
    borderColor: appColors.GREYS_GREY_3,
  },
  unit: appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1,
});
