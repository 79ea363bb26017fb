import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import appColors from '@/common/styles/appColors';
import { type MetricKey, metricDefinitions } from '@/core/reference/metrics';
import { translate } from '@/i18n/translate';
import type { TrendSeries } from './TrendData';
import { TrendMetaValue } from './TrendMetaValue';

interface TrendFiguresProps {
  series: TrendSeries | undefined;
  metric: MetricKey;
}

/** Total, average and best of the time frame; top speeds have no total. */
export const TrendFigures = ({ series, metric }: TrendFiguresProps) => {
  const { hasTotal } = metricDefinitions[metric];
  return (
    <View key={metric} style={styles.row}>
      {hasTotal && (
        <>
          <TrendMetaValue heading={translate('common.Total')} metaData={series?.totalData?.[metric]} />
          <View style={styles.separator} />
        </>
      )}
      <TrendMetaValue
        heading={translate('common.Average')}
        metaData={series?.averageData?.[metric === 'topSpeed' ? 'topSpeedAverage' : metric]}
      />
      <View style={styles.separator} />
      <TrendMetaValue heading={translate('trendScreen.Best')} metaData={series?.bestData?.[metric]} />
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingVertical: scaleModerate(24) },
  separator: { width: 1, backgroundColor: `${appColors.PRIMARY_HALVORN_WHITE}40` },
});
