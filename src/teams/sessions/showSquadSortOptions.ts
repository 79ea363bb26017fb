import Analytics from '@/core/analytics/Analytics';
import { screens } from '@/core/analytics/screens';
import { getMetricFromKey, type MetricKey } from '@/core/reference/metrics';
import { translate } from '@/i18n/translate';
import { isIOS } from '@/platform/device/os';
import { alert } from '@/platform/dialogs/alert';
import { optionSheet } from '@/platform/dialogs/optionSheet';
import { type SquadMetricSort, SquadMetricSortOptions } from './squadDayRows';

const { METRIC_VALUE_DESC, PLAYER_NAME_ASC } = SquadMetricSortOptions;

/** Offers to switch to the other sort order. */
export const showSquadSortOptions = (
  order: SquadMetricSort,
  metric: MetricKey,
  choose: (order: SquadMetricSort) => void,
) => {
  Analytics.trackEvent(screens.SquadSessionDetailsMetricsScreen, 'Sort Pressed');
  const isByName = order === PLAYER_NAME_ASC.Key;
  const text = isByName
    ? `${getMetricFromKey(metric)} ${METRIC_VALUE_DESC.DisplayName}`
    : PLAYER_NAME_ASC.DisplayName;
  const choice = {
    text,
    onPress: () => choose(isByName ? METRIC_VALUE_DESC.Key : PLAYER_NAME_ASC.Key),
  };
  const title = translate('squadSessionDetailsMetricsScreen.Sort By');
  if (isIOS()) {
    optionSheet({ title, options: [{ text: translate('common.Cancel'), style: 'cancel' }, choice] });
  } else {
    alert(title, '', [choice], { cancelable: true });
  }
};
