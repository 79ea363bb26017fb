import { saveOrShowError } from '@/common/alerts/saveOrShowError';
import { Loaded } from '@/common/loading/Loaded';
import { useLoad } from '@/common/loading/useLoad';
import { SettingsCard } from '@/common/settingsList/SettingsCard';
import { MixpanelInstance } from '@/core/analytics/MixpanelInstance';
import { systemWeightTypes } from '@/core/reference/weight';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { loadUnits } from '@/profile/units/metricUnits';
import { type MetricWithUnit, updateUserMetrics, updateUserWeightType } from '@/settings/units/saveUnits';
import { UnitPicker } from '@/settings/units/UnitPicker';
import { trackSetting } from './trackSetting';

interface MetricRowProps {
  metric: MetricWithUnit;
  heading: string;
  prompt: string;
  /** The analytics event that reports a change of the unit. */
  event: string;
  accessibilityLabel?: string;
  testID?: string;
}

const MetricRow = ({ metric, event, ...texts }: MetricRowProps) => {
  const dispatch = useAppDispatch();
  const units = useAppSelector(({ settings }) => settings.systemMetrics[metric]);
  const savedUnit = useAppSelector(({ settings }) => settings.userMetrics[metric]?.[0]);
  return (
    <UnitPicker
      {...texts}
      units={units}
      savedUnit={savedUnit}
      onChoose={(name) => trackSetting(`${event}: ${name}`)}
      onSave={(unit) => dispatch(saveOrShowError(updateUserMetrics(metric, unit)))}
    />
  );
};

const WeightRow = () => {
  const dispatch = useAppDispatch();
  const weightType = useAppSelector(({ profile }) => profile.profileData?.weightType);
  return (
    <UnitPicker
      heading={translate('common.Weight')}
      prompt={translate('common.Weight')}
      units={systemWeightTypes}
      savedUnit={systemWeightTypes.find(({ unitId }) => unitId === weightType)}
      onChoose={(name) =>
        MixpanelInstance.track('Settings Screen: Weight Type Changed.', { weightType: name })
      }
      onSave={({ unitId }) => dispatch(saveOrShowError(updateUserWeightType(unitId)))}
      testID="weightMetricPicker"
    />
  );
};

/** Chooses the units of the player's figures. */
export const UnitsCard = () => {
  const load = useLoad(loadUnits);
  const hasUnits = useAppSelector(({ settings: { systemMetrics, userMetrics } }) =>
    Boolean(systemMetrics.distance?.length && userMetrics.distance?.length),
  );
  return (
    <SettingsCard icon="bar-chart" heading={translate('settingsScreen.Metrics & Units')}>
      <Loaded load={load} hasContent={hasUnits}>
        {() => (
          <>
            <MetricRow
              metric="distance"
              heading={translate('metrics.distance')}
              prompt={translate('settingsScreen.Select Distance')}
              event="DistanceChanged"
              testID="distanceMetricPicker"
            />
            <MetricRow
              metric="sprintDistance"
              heading={translate('metrics.sprintDistance')}
              prompt={translate('settingsScreen.Select Sprint Distance')}
              event="SprintDistanceChanged"
            />
            <MetricRow
              metric="topSpeed"
              heading={translate('metrics.speed')}
              prompt={translate('settingsScreen.Select Top Speed')}
              event="SpeedChanged"
            />
            <WeightRow />
          </>
        )}
      </Loaded>
    </SettingsCard>
  );
};
