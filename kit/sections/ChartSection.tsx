import { useState } from 'react';
import { View } from 'react-native';
import { HalvornButton } from 'ui-components';
import { AnimatedNumber } from '@/common/charts/AnimatedNumber';
import { ArcMeter } from '@/common/charts/ArcMeter';
import { BarChart } from '@/common/charts/BarChart';
import { LevelBar } from '@/common/charts/LevelBar';
import { ticksUpTo } from '@/common/charts/ticks';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { Example } from '../Example';

const SERIES = [
  [420, 510, 480, 455, 530, 390, 410, 505, 470, 350, 440, 460, 380, 400, 365, 340, 390, 300],
  [80, 140, 95, 60, 150, 40, 70, 120, 85, 30, 75, 90, 50, 60, 45, 35, 65, 20],
];

/** Shows the charts as on the session and trend screens, with a button that changes the numbers. */
export const ChartSection = () => {
  const [choice, setChoice] = useState(0);
  const series = SERIES[choice] ?? [];
  const top = Math.max(...series) * 1.15;
  const average = series.reduce((sum, value) => sum + value, 0) / series.length;
  return (
    <>
      <HalvornButton onPress={() => setChoice(1 - choice)}>Other numbers</HalvornButton>
      <Example name="AnimatedNumber">
        <AnimatedNumber
          value={choice === 0 ? 9.53 : 0.35}
          sign={choice === 0 ? '' : '+'}
          unit=" km"
          style={appTypography.MARK_PRO_STRONG}
        />
      </Example>
      <Example name="BarChart">
        <BarChart
          style={{ height: 240 }}
          accessibilityLabel="Metres in five minutes"
          length={series.length + 1}
          topValue={top}
          ticks={ticksUpTo(top, series)}
          barWidth={5}
          endsAtPosition
          bars={series.map((value, index) => ({
            at: index + 1,
            value,
            color:
              index < series.length / 2 ? appColors.PRIMARY_HALVORN_WHITE : appColors.PRIMARY_HALVORN_ORANGE,
          }))}
          level={{ value: average, color: appColors.SEMANTIC_INFORMATION_BLUE_DARK }}
        />
      </Example>
      <Example name="BarChart, framed">
        <BarChart
          style={{ height: 200 }}
          isFramed
          length={30}
          topValue={9.2}
          ticks={ticksUpTo(9.2, [])}
          barWidth={(plot) => (plot / 30) * 0.5}
          bars={[3, 7, 9, 14, 17, 21, 24, 28].map((at) => ({
            at,
            value: 3 + ((at * 7 + choice * 5) % 6),
            color: appColors.PRIMARY_HALVORN_WHITE,
          }))}
          marks={[18]}
          labels={[
            { at: 0, text: '14\nAUG' },
            { at: 18, text: '1\nSEP' },
            { at: 29, text: '12' },
          ]}
        />
      </Example>
      <Example name="ArcMeter">
        <View style={{ flexDirection: 'row', justifyContent: 'space-around' }}>
          <ArcMeter
            size={170}
            percentage={choice === 0 ? 64 : 92}
            useLargePoint
            colors={['#FF0000', '#FF0000', '#FF8000', '#FF8000', '#00FF00', '#00FF00']}
            locations={[0.1667, 0.3033, 0.3333, 0.47, 0.5, 0.8333]}
          />
          <ArcMeter size={75} percentage={30} lineWidth={4} />
        </View>
      </Example>
      <Example name="LevelBar">
        <View style={{ flexDirection: 'row', justifyContent: 'space-around', height: 120 }}>
          <LevelBar width={6} percentage={choice === 0 ? 40 : 75} />
          <LevelBar width={6} percentage={150} color={appColors.PRIMARY_HALVORN_ORANGE} />
        </View>
      </Example>
    </>
  );
};
