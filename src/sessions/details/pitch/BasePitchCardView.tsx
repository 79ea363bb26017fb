import { StyleSheet, View } from 'react-native';
import { scaleModerate, Touchable } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import { Loaded } from '@/common/loading/Loaded';
import type { Load } from '@/common/loading/useLoad';
import appTypography from '@/common/styles/appTypography';
import { metricDefinitions } from '@/core/reference/metrics';
import { router } from '@/core/router/router';
import { translate } from '@/i18n/translate';
import { useScreenSize } from '@/platform/screen/screenSize';
import type { CardProps } from '@/sessions/details/cards/CardProps';
import { infoModalOrderIndexes, SessionDetailsCard } from '@/sessions/details/cards/SessionDetailsCard';
import type { SessionData } from '@/sessions/details/sessionDetailsSlice';
import { PitchMap } from './PitchMap';
import { PitchMapTypes } from './PitchMapTypes';
import { SplitFigure } from './SplitFigure';
import { contentOf, figureOf, hasMapData, hasNoHalves, splitsOf } from './sessionMaps';

interface BasePitchCardViewProps extends CardProps {
  details: SessionData;
  unit: string | undefined;
  /** The load of the figures below the maps, while `load` is the load of the maps. */
  statisticsLoad: Load;
}

const splitTitles = {
  firstHalf: 'common.First Half',
  secondHalf: 'common.Second Half',
  all: 'common.Training',
} as const;

const directionOf = (isDown: boolean | undefined) => {
  if (isDown === undefined) return undefined;
  return isDown ? 'down' : 'up';
};

/** Maps of the pitch, one for each half or one for the whole session. A tap enlarges them. */
export const BasePitchCardView = ({
  metricId,
  isGame,
  isShareable,
  skipAnimation,
  sportId,
  load,
  details,
  unit = '',
  statisticsLoad,
}: BasePitchCardViewProps) => {
  const { heading, activityValueKey, ...map } = metricDefinitions[metricId].map;
  const type = PitchMapTypes[map.type];
  const mapWidth = useScreenSize().width * 0.4;
  const { sessionMetaDetails: record, distanceData } = details;
  const position = record?.positionText;
  const hasMap = hasMapData(type, details);
  const items = splitsOf(details, isGame).map((split) => {
    const value = figureOf(details, activityValueKey, split);
    return {
      title: translate(splitTitles[split]),
      content: contentOf(type, details, split),
      value,
      unit: value === undefined ? '' : unit,
    };
  });
  const second = items[1];
  const total = figureOf(details, activityValueKey, 'all');

  // If both loads have failed, one message for both is enough.
  const isAllMissing =
    !hasMap && !distanceData && load.status === 'failed' && statisticsLoad.status === 'failed';
  const bothLoads: Load = {
    status: 'failed',
    tryAgain: () => {
      load.tryAgain();
      statisticsLoad.tryAgain();
    },
  };

  const expand = (index: number) =>
    router.open('pitchCardExpanded', {
      heading: translate(second ? heading : 'common.Training'),
      items,
      isSecond: index === 1,
      isShareable,
    });

  const figures = () => {
    if (second && items.some(({ value }) => value !== undefined)) {
      // Despite these names, true means that the team played down the pitch.
      const directions = [record?.firstHalfIsDirectionUp, record?.secondHalfIsDirectionUp];
      return items.map(({ title, value, unit: ownUnit }, index) => (
        <SplitFigure
          key={title}
          title={title}
          value={value}
          unit={ownUnit}
          direction={directionOf(directions[index])}
          skipAnimation={skipAnimation}
        />
      ));
    }
    return total !== undefined && (total > 0 || hasNoHalves(details)) ? (
      <SplitFigure title={translate('common.All')} value={total} unit={unit} skipAnimation={skipAnimation} />
    ) : (
      <BodyText style={styles.missing}>{translate('common.No data is available')}</BodyText>
    );
  };

  return (
    <SessionDetailsCard
      metricKey={metricId}
      heading={translate(heading)}
      isShareable={isShareable && hasMap}
      infoModalIndex={infoModalOrderIndexes.sessionDetails.PitchCard}
      cardBodyStyle={styles.body}
    >
      {position && (
        // Allows one line for each word, so that a long word shrinks instead of breaking.
        <BodyText style={styles.position} numberOfLines={position.split(' ').length} adjustsFontSizeToFit>
          {position}
        </BodyText>
      )}
      <Loaded load={isAllMissing ? bothLoads : load} hasContent={hasMap}>
        {() => (
          <View style={[styles.pitches, !second && styles.onePitch]}>
            {items.map(({ title, content }, index) => (
              <Touchable key={title} onPress={() => expand(index)} accessibilityLabel={title}>
                <PitchMap content={content} width={mapWidth} sportId={sportId} />
              </Touchable>
            ))}
          </View>
        )}
      </Loaded>
      {!isAllMissing && (
        <Loaded load={statisticsLoad} hasContent={distanceData !== undefined}>
          {() => <View style={styles.figures}>{figures()}</View>}
        </Loaded>
      )}
    </SessionDetailsCard>
  );
};

const styles = StyleSheet.create({
  // The two pitches need most of the card's width.
  body: { paddingHorizontal: scaleModerate(14) },
  position: {
    ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_1,
    marginBottom: scaleModerate(12),
    textAlign: 'center',
  },
  pitches: { flexDirection: 'row', justifyContent: 'space-between' },
  onePitch: { justifyContent: 'center' },
  figures: { flexDirection: 'row', marginTop: scaleModerate(16) },
  missing: { ...appTypography.MARK_PRO_DARK_THEME_BODY_BODY_1, flex: 1, textAlign: 'center' },
});
