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
import type { ExpandedPitchItem } from '@/sessions/details/sessionDetailsScene';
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

interface PitchFiguresProps {
  details: SessionData;
  items: readonly ExpandedPitchItem[];
  activityValueKey: string;
  unit: string;
  skipAnimation: boolean;
}

/** The figure of each half. If neither half has one, this shows the figure of the whole session. */
const PitchFigures = ({ details, items, activityValueKey, unit, skipAnimation }: PitchFiguresProps) => {
  const hasHalves = items.length > 1;
  if (hasHalves && items.some(({ value }) => value !== undefined)) {
    const record = details.sessionMetaDetails;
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
  const total = figureOf(details, activityValueKey, 'all');
  // Unless the session has no halves, a total of 0 means that nothing was measured.
  return total !== undefined && (total > 0 || hasNoHalves(details)) ? (
    <SplitFigure title={translate('common.All')} value={total} unit={unit} skipAnimation={skipAnimation} />
  ) : (
    <BodyText style={styles.missing}>{translate('common.No data is available')}</BodyText>
  );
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
  const { map } = metricDefinitions[metricId];
  const type = PitchMapTypes[map.type];
  const mapWidth = useScreenSize().width * 0.4;
  const { sessionMetaDetails: record, distanceData } = details;
  const position = record?.positionText;
  const hasMap = hasMapData(type, details);
  const items = splitsOf(details, isGame).map((split) => {
    const value = figureOf(details, map.activityValueKey, split);
    return {
      title: translate(splitTitles[split]),
      content: contentOf(type, details, split),
      value,
      unit: value === undefined ? '' : unit,
    };
  });
  const hasHalves = items.length > 1;

  // If the maps and the figures have both failed, one message for both is enough.
  const haveBothFailed =
    !hasMap && !distanceData && load.status === 'failed' && statisticsLoad.status === 'failed';
  const retryBoth = () => {
    load.tryAgain();
    statisticsLoad.tryAgain();
  };
  const mapsLoad: Load = haveBothFailed ? { status: 'failed', tryAgain: retryBoth } : load;

  const expand = (index: number) =>
    router.open('pitchCardExpanded', {
      heading: translate(hasHalves ? map.heading : 'common.Training'),
      items,
      isSecond: index === 1,
      isShareable,
    });

  return (
    <SessionDetailsCard
      metricKey={metricId}
      heading={translate(map.heading)}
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
      <Loaded load={mapsLoad} hasContent={hasMap}>
        {() => (
          <View style={[styles.pitches, !hasHalves && styles.onePitch]}>
            {items.map(({ title, content }, index) => (
              <Touchable key={title} onPress={() => expand(index)} accessibilityLabel={title}>
                <PitchMap content={content} width={mapWidth} sportId={sportId} />
              </Touchable>
            ))}
          </View>
        )}
      </Loaded>
      {!haveBothFailed && (
        <Loaded load={statisticsLoad} hasContent={distanceData !== undefined}>
          {() => (
            <View style={styles.figures}>
              <PitchFigures
                details={details}
                items={items}
                activityValueKey={map.activityValueKey}
                unit={unit}
                skipAnimation={skipAnimation}
              />
            </View>
          )}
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
