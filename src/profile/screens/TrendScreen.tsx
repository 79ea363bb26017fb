import { useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, scaleByHeight, scaleModerate, TabSelector } from 'ui-components';
import { AppNewsService } from '@/attention/news/AppNewsService';
import { DemoOverlayView } from '@/auth/demo/DemoOverlayView';
import { useDemoBand } from '@/auth/demo/useDemoBand';
import { useToday } from '@/calendar/day/useToday';
import { canReachServer } from '@/common/alerts/canReachServer';
import BodyText from '@/common/components/BodyText';
import ScreenHeader from '@/common/components/ScreenHeader';
import ModalPicker from '@/common/fields/ModalPicker';
import { LoadFailedView } from '@/common/loading/LoadFailedView';
import { useLoad } from '@/common/loading/useLoad';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import ShareableView, { type ShareableViewHandle } from '@/common/sharing/ShareableView';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import sharedStyles from '@/common/styles/sharedStyles';
import { useOnMount } from '@/common/useOnMount';
import Analytics from '@/core/analytics/Analytics';
import { isIphoneXOrLarger, isSmallScreen } from '@/core/device/screenTests';
import { SessionTypeFilter } from '@/core/reference/gameFormats';
import { getMetricDisplayNameLocalised, type MetricKey, mainMetrics } from '@/core/reference/metrics';
import { getSessionTypes } from '@/core/reference/sessionTypes';
import { router } from '@/core/router/router';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { isStrvSubAccount } from '@/core/userTypes';
import { translate, translateGameFormat, translateInSentence } from '@/i18n/translate';
import { setInert } from '@/platform/controls/paging';
import { isIOS } from '@/platform/device/os';
import { loadTrendDataInTimeFrame, trendPath } from '@/profile/trends/loadTrends';
import { SAMPLE_DAYS, SAMPLE_TODAY, sampleSeries } from '@/profile/trends/sampleTrend';
import { TrendBarChart } from '@/profile/trends/TrendBarChart';
import { TrendFigures } from '@/profile/trends/TrendFigures';
import { TrendNoDataOverlay } from '@/profile/trends/TrendNoDataOverlay';
import { seriesOf } from '@/profile/trends/trendChart';
import { KinetagBlockView } from '@/training/lock/KinetagBlockView';

interface TrendScreenProps {
  /** The signed-in user unless given. */
  playerId?: number;
  selectedMetric?: MetricKey;
  sessionTypeFilter?: SessionTypeFilter;
}

declare module '@/core/router/SceneProps' {
  interface SceneProps {
    profileTrendScreen: TrendScreenProps | undefined;
    homeMetricsTrendScreen: TrendScreenProps | undefined;
    profileMetricsTrendScreen: TrendScreenProps | undefined;
  }
}

const SCREEN = 'TrendScreen';
const DAY_FILTERS = [30, 90, 180, 365];

/** The app news to check for after a visit to the trends. */
const NEWS_FOR_TRENDS = 272;

const WARNING_WORDS: Partial<Record<SessionTypeFilter, () => string>> = {
  [SessionTypeFilter.GAMES]: () => translateInSentence('common.Games'),
  [SessionTypeFilter.TRAINING]: () => translateInSentence('trendScreen.Training sessions'),
  [SessionTypeFilter.ELEVEN_A_SIDE]: () => translateGameFormat('11-A-Side'),
  [SessionTypeFilter.SEVEN_A_SIDE]: () => translateGameFormat('7-A-Side'),
  [SessionTypeFilter.FIVE_A_SIDE]: () => translateGameFormat('5-A-Side'),
};

const warningWord = (filter: SessionTypeFilter) =>
  WARNING_WORDS[filter]?.() ?? translateInSentence('common.Sessions');

const lockMargin = () => {
  if (isSmallScreen()) {
    return 130;
  }
  return isIphoneXOrLarger() ? 180 : 160;
};

const Choice = ({ text }: { text: string }) => (
  <View style={styles.choice}>
    <BodyText style={appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1_BOLD}>{text.toUpperCase()}</BodyText>
    <Icon name="icon24PxChevronDown" size={scaleModerate(18)} />
  </View>
);

/** Shows a player's figures day by day. */
export const TrendScreen = ({
  playerId: givenPlayerId,
  selectedMetric = 'distance',
  sessionTypeFilter,
}: TrendScreenProps) => {
  const dispatch = useAppDispatch();
  const userData = useAppSelector((state) => state.userData);
  const sportID = useAppSelector(({ profile }) => profile.profileData?.sportID);

  const types = getSessionTypes(userData.userType, sportID);
  const [firstType] = useState(
    () => types.find(({ value }) => value === sessionTypeFilter)?.value ?? SessionTypeFilter.ALL_SESSIONS,
  );
  const [type, setType] = useState(firstType);
  const [metric, setMetric] = useState(selectedMetric);
  const [chosenDays, setChosenDays] = useState(
    firstType > SessionTypeFilter.TRAINING ? (DAY_FILTERS[0] ?? null) : null,
  );
  /** Where an iPhone's open wheel stands, which counts once it has closed. */
  const [turnedTo, setTurnedTo] = useState<number | null>(null);
  const today = useToday();
  const wholeScreen = useRef<ShareableViewHandle>(null);
  const { height: demoBand } = useDemoBand();

  const playerId = givenPlayerId ?? userData.playerId ?? 0;
  const path = trendPath(today, { playerId, days: chosenDays, type: firstType });
  const trendData = useAppSelector(({ trend }) => trend.trendData[path]);
  const load = useLoad(loadTrendDataInTimeFrame, path);

  useOnMount(() => {
    Analytics.trackScreenView(SCREEN);
  });

  const serversDays = DAY_FILTERS.find((days) => days === trendData?.dayFilter);
  const dayCount = chosenDays ?? serversDays ?? SAMPLE_DAYS;

  // A coach needs no pod to see how the players develop.
  const isLocked =
    !userData.isDemo &&
    !userData.isKinetagUser &&
    !isStrvSubAccount(userData.userType) &&
    playerId === userData.playerId;
  const realSeries = seriesOf(trendData, type);
  const series = isLocked ? sampleSeries(metric) : realSeries;
  const isLoading = !isLocked && !trendData && load.status === 'loading';
  const isEmpty = !isLocked && trendData !== undefined && !series?.sessions?.length;
  const hasFailed = !isLocked && !trendData && load.status === 'failed';

  const content = useRef<View>(null);
  // Keeps the keyboard focus off the sample, as the lock does with touches.
  useLayoutEffect(() => setInert(content.current, isLocked), [isLocked]);

  const selectMetric = (key: MetricKey) => {
    if (key !== metric) {
      Analytics.trackEvent(SCREEN, `Metric Selected: ${key}`, undefined, { selectedMetric: key });
      setMetric(key);
    }
  };
  const selectDays = (days: number) => {
    Analytics.trackEvent(SCREEN, `Day Filter Changed: ${days}`, undefined, { dayFilter: days });
    setChosenDays(days);
  };
  const closeDays = (days: number | null) => {
    setTurnedTo(null);
    if (days !== null) {
      selectDays(days);
    }
  };
  const selectType = (value: SessionTypeFilter) => {
    const name = types.find((option) => option.value === value)?.key;
    Analytics.trackEvent(SCREEN, `Session type Filter Changed: ${value}`, undefined, {
      sessionTypeFilter: name,
    });
    setType(value);
  };
  const share = () => {
    Analytics.trackEvent(SCREEN, 'Share Pressed');
    if (canReachServer()) {
      wholeScreen.current?.shareComponent('', '', false, 'Trend');
    }
  };
  const leave = () => {
    Analytics.trackEvent(SCREEN, 'Back Button Pressed');
    dispatch(AppNewsService.checkForAppNews(NEWS_FOR_TRENDS));
    router.pop();
  };

  const daysText = (days: number) => translate('trendScreen.Last {{0}} Days', [days]);
  const typeText = (value: SessionTypeFilter) => {
    const name = types.find((option) => option.value === value)?.key ?? '';
    if (!isLocked && !trendData) {
      return name;
    }
    const shown = isLocked ? series : seriesOf(trendData, value);
    return `${name} (${shown?.sessions?.length ?? 0})`;
  };

  const overlay = () => {
    if (isEmpty) {
      return (
        <TrendNoDataOverlay
          title={translate('trendScreen.No trend data').toUpperCase()}
          description={translate(
            playerId === userData.playerId
              ? 'trendScreen.You have not uploaded any {{0}} in the last {{1}} days, upload your session to see your trends'
              : 'trendScreen.This player has not uploaded any {{0}} in the last {{1}} days',
            [warningWord(type), dayCount],
          )}
        />
      );
    }
    return (
      isLoading && <BodyText style={styles.loading}>{translate('common.Loading').toUpperCase()}</BodyText>
    );
  };

  return (
    <ShareableView ref={wholeScreen} style={sharedStyles.flex1}>
      <SafeAreaScreen testID="trendScreen">
        <ScreenHeader
          headerText={translate('trendScreen.Trends')}
          leftIcon="icon24PxArrowLeftBack"
          leftIconFunc={leave}
          rightIcon="icon24PxShare"
          rightIconFunc={share}
          rightAccessibilityLabel={translate('common.share')}
          isRightHidden={userData.isDemo}
        />
        <View style={sharedStyles.flex1}>
          <View ref={content} aria-hidden={isLocked} style={sharedStyles.flex1}>
            <TabSelector
              tabDataArray={mainMetrics.map(({ Key }) => ({
                key: Key,
                name: getMetricDisplayNameLocalised(Key),
              }))}
              selectedKey={metric}
              onTabSelected={selectMetric}
            />
            <View style={styles.choices}>
              <ModalPicker
                viewComponent={<Choice text={daysText(turnedTo ?? dayCount)} />}
                selectedValue={turnedTo ?? dayCount}
                onValueChange={isIOS() ? setTurnedTo : selectDays}
                onPickerClosed={closeDays}
                accessibilityLabel={translate('leaderboardFilterScreen.Timeframe')}
                testID="trendDays"
              >
                {DAY_FILTERS.map((days) => ({ key: days, value: days, label: daysText(days) }))}
              </ModalPicker>
              <ModalPicker
                viewComponent={
                  <Choice text={isLocked ? translate('trendScreen.All games (10)') : typeText(type)} />
                }
                selectedValue={type}
                onValueChange={selectType}
                accessibilityLabel={translate('squadSessionSetupScreen.Session Type')}
                testID="trendSessionType"
              >
                {types.map(({ value }) => ({ key: value, value, label: typeText(value) }))}
              </ModalPicker>
            </View>
            {hasFailed ? (
              <LoadFailedView onRetry={load.tryAgain} />
            ) : (
              <>
                <View style={sharedStyles.flex1}>
                  <TrendBarChart
                    series={series}
                    metric={metric}
                    today={isLocked ? SAMPLE_TODAY : today}
                    dayCount={isLocked ? SAMPLE_DAYS : dayCount}
                    isDimmed={isLoading || isEmpty}
                    style={sharedStyles.flex1}
                    accessibilityLabel={`${getMetricDisplayNameLocalised(metric)}, ${daysText(dayCount)}`}
                  />
                  <View style={styles.overlay} pointerEvents="box-none">
                    {overlay()}
                  </View>
                </View>
                <TrendFigures series={realSeries} metric={metric} />
              </>
            )}
            <View style={{ height: demoBand }} />
          </View>
          {isLocked && <KinetagBlockView contentTopMargin={lockMargin()} />}
        </View>
        <DemoOverlayView />
      </SafeAreaScreen>
    </ShareableView>
  );
};

const styles = StyleSheet.create({
  choices: {
    flexDirection: 'row',
    // Some languages need a line for each.
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: scaleModerate(16),
    rowGap: scaleModerate(12),
    paddingHorizontal: scaleModerate(24),
    paddingVertical: scaleModerate(16),
  },
  choice: { flexDirection: 'row', alignItems: 'center', gap: scaleModerate(4) },
  overlay: { ...StyleSheet.absoluteFill, justifyContent: 'center' },
  loading: {
    alignSelf: 'center',
    padding: scaleByHeight(16),
    borderRadius: scaleByHeight(6),
    overflow: 'hidden',
    backgroundColor: `${appColors.PRIMARY_HALVORN_BLACK}cc`,
  },
});
