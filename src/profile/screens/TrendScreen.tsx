import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, scaleByHeight, scaleModerate, TabSelector } from 'ui-components';
import { AppNewsService } from '@/attention/news/AppNewsService';
import { DemoOverlayView } from '@/auth/demo/DemoOverlayView';
import { useDemoOverlaySize } from '@/auth/demo/useDemoOverlaySize';
import { useToday } from '@/calendar/day/useToday';
import { ensureOnline } from '@/common/alerts/ensureOnline';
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
import { getGameFormatIdBySessionTypeFilter, SessionTypeFilter } from '@/core/reference/gameFormats';
import { getMetricDisplayNameLocalised, type MetricKey, mainMetrics } from '@/core/reference/metrics';
import { getSessionTypes } from '@/core/reference/sessionTypes';
import { router } from '@/core/router/router';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { isStrvSubAccount } from '@/core/userTypes';
import { translate } from '@/i18n/translate';
import { isIOS } from '@/platform/device/os';
import { loadTrendDataInTimeFrame, trendPath } from '@/profile/trends/loadTrends';
import { NoTrends } from '@/profile/trends/NoTrends';
import { SAMPLE_DAYS, SAMPLE_TODAY, sampleSeries } from '@/profile/trends/sampleTrend';
import { TrendBarChart } from '@/profile/trends/TrendBarChart';
import { TrendFigures } from '@/profile/trends/TrendFigures';
import { TrendLock } from '@/profile/trends/TrendLock';
import { seriesOf } from '@/profile/trends/trendChart';

interface TrendScreenProps {
  /** Defaults to the signed-in user. */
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
const DAY_FILTERS = [30, 90, 180, 365] as const;

/** The id of the app news that may appear after a visit to the trends. */
const TRENDS_NEWS_ID = 272;

const Choice = ({ text }: { text: string }) => (
  <View style={styles.choice}>
    <BodyText style={appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1_BOLD}>{text.toUpperCase()}</BodyText>
    <Icon name="icon24PxChevronDown" size={scaleModerate(18)} />
  </View>
);

const daysText = (days: number) => translate('trendScreen.Last {{0}} Days', [days]);

const DaysPicker = ({ days, onSelect }: { days: number; onSelect: (days: number) => void }) => {
  /** The value that an iPhone's open picker wheel shows. It takes effect only when the wheel closes. */
  const [wheelValue, setWheelValue] = useState<number | null>(null);
  const close = (chosen: number | null) => {
    setWheelValue(null);
    if (chosen !== null) {
      onSelect(chosen);
    }
  };

  const shown = wheelValue ?? days;
  return (
    <ModalPicker
      viewComponent={<Choice text={daysText(shown)} />}
      selectedValue={shown}
      onValueChange={isIOS() ? setWheelValue : onSelect}
      onPickerClosed={close}
      accessibilityLabel={translate('leaderboardFilterScreen.Timeframe')}
      testID="trendDays"
    >
      {DAY_FILTERS.map((offered) => ({ key: offered, value: offered, label: daysText(offered) }))}
    </ModalPicker>
  );
};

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
  const [initialType] = useState(
    () => types.find(({ value }) => value === sessionTypeFilter)?.value ?? SessionTypeFilter.ALL_SESSIONS,
  );
  const [type, setType] = useState(initialType);
  const [metric, setMetric] = useState(selectedMetric);
  /** Null lets the server choose the days, which it can't do for a game format. */
  const [chosenDays, setChosenDays] = useState<number | null>(
    getGameFormatIdBySessionTypeFilter(initialType) ? DAY_FILTERS[0] : null,
  );
  const today = useToday();
  const wholeScreen = useRef<ShareableViewHandle>(null);
  const { height: demoHeight } = useDemoOverlaySize();

  const playerId = givenPlayerId ?? userData.playerId ?? 0;
  // A change of the type needs no new request, because each answer contains all types. The server uses this
  // one only to choose the days.
  const path = trendPath(today, { playerId, days: chosenDays, type: initialType });
  const trendData = useAppSelector(({ trend }) => trend.trendData[path]);
  const load = useLoad(loadTrendDataInTimeFrame, path);

  useOnMount(() => {
    Analytics.trackScreenView(SCREEN);
  });

  const serverDays = DAY_FILTERS.find((days) => days === trendData?.dayFilter);
  const dayCount = chosenDays ?? serverDays ?? SAMPLE_DAYS;

  const isOwn = playerId === userData.playerId;
  // A coach needs no pod to see how the players develop.
  const isLocked =
    isOwn && !userData.isDemo && !userData.isKinetagUser && !isStrvSubAccount(userData.userType);
  const hasData = isLocked || trendData !== undefined;
  const shownSeriesOf = (value: SessionTypeFilter) =>
    isLocked ? sampleSeries(metric) : seriesOf(trendData, value);
  const series = shownSeriesOf(type);
  const shownDays = isLocked ? { today: SAMPLE_TODAY, dayCount: SAMPLE_DAYS } : { today, dayCount };

  const isLoading = !hasData && load.status === 'loading';
  const hasFailed = !hasData && load.status === 'failed';
  const isEmpty = hasData && !series?.sessions?.length;

  const nameOfType = (value: SessionTypeFilter) => types.find((option) => option.value === value)?.key;
  const typeText = (value: SessionTypeFilter) => {
    const name = nameOfType(value) ?? '';
    return hasData ? `${name} (${shownSeriesOf(value)?.sessions?.length ?? 0})` : name;
  };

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
  const selectType = (value: SessionTypeFilter) => {
    Analytics.trackEvent(SCREEN, `Session type Filter Changed: ${value}`, undefined, {
      sessionTypeFilter: nameOfType(value),
    });
    setType(value);
  };
  const share = () => {
    Analytics.trackEvent(SCREEN, 'Share Pressed');
    if (ensureOnline()) {
      wholeScreen.current?.shareComponent('', '', false, 'Trend');
    }
  };
  const leave = () => {
    Analytics.trackEvent(SCREEN, 'Back Button Pressed');
    dispatch(AppNewsService.checkForAppNews(TRENDS_NEWS_ID));
    router.pop();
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
        <TrendLock isLocked={isLocked}>
          <TabSelector
            tabDataArray={mainMetrics.map(({ Key }) => ({
              key: Key,
              name: getMetricDisplayNameLocalised(Key),
            }))}
            selectedKey={metric}
            onTabSelected={selectMetric}
          />
          <View style={styles.choices}>
            <DaysPicker days={dayCount} onSelect={selectDays} />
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
                  {...shownDays}
                  isDimmed={isLoading || isEmpty}
                  style={sharedStyles.flex1}
                  accessibilityLabel={`${getMetricDisplayNameLocalised(metric)}, ${daysText(dayCount)}`}
                />
                <View style={styles.overlay} pointerEvents="box-none">
                  {isEmpty && <NoTrends isOwn={isOwn} type={type} days={dayCount} />}
                  {isLoading && (
                    <BodyText style={styles.loading}>{translate('common.Loading').toUpperCase()}</BodyText>
                  )}
                </View>
              </View>
              <TrendFigures series={seriesOf(trendData, type)} metric={metric} />
            </>
          )}
          <View style={{ height: demoHeight }} />
        </TrendLock>
        <DemoOverlayView />
      </SafeAreaScreen>
    </ShareableView>
  );
};

const styles = StyleSheet.create({
  choices: {
    flexDirection: 'row',
    // In some languages, each of the two choices needs a line of its own.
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
