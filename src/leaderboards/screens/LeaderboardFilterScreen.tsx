import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { HalvornButton, HalvornText, Icon, ListSelectItem, scaleModerate } from 'ui-components';
import uiKitColors from 'ui-components/theme/uiKitColors';
import uiKitTypography from 'ui-components/theme/uiKitTypography';
import ScreenHeader from '@/common/components/ScreenHeader';
import { Loaded } from '@/common/loading/Loaded';
import { useLoad } from '@/common/loading/useLoad';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import { useOnMount } from '@/common/useOnMount';
import { MixpanelInstance } from '@/core/analytics/MixpanelInstance';
import { trackComponentMountEffect } from '@/core/analytics/trackComponentMountEffect';
import { router } from '@/core/router/router';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { TranslationKey } from '@/i18n/tables/en';
import { translate } from '@/i18n/translate';
import {
  detailsOf,
  type FilterChoice,
  filterText,
  findFilterDetails,
  isCategory,
  narrowFilters,
} from '@/leaderboards/filters';
import type { FilterDetails, LeaderboardFilters } from '@/leaderboards/LeaderboardRecord';
import {
  type FilterType,
  LEADERBOARDS_UPDATE_SELECTED,
  selectDefaultLeaderboard,
  selectShownId,
  selectShownLeaderboard,
} from '@/leaderboards/leaderboardsSlice';
import { getLeaderboardFilters } from '@/leaderboards/loadLeaderboards';
import { renderGenderIcon } from '@/leaderboards/views/genderIcon';

interface FilterRow {
  text: TranslationKey;
  /** In analytics, the filter's name in the title of the event that a choice sends, and the name of the chosen value. */
  event: string;
  property: string;
  /** In analytics, the name of the value that is chosen when the player leaves the screen. */
  selected: string;
}

const ROWS: Record<FilterType, FilterRow> = {
  sportName: {
    text: 'leaderboardFilterScreen.Sport',
    event: 'Sport',
    property: 'sportFilter',
    selected: 'selectedSport',
  },
  timeFrame: {
    text: 'leaderboardFilterScreen.Timeframe',
    event: 'Timeframe',
    property: 'timeframeFilter',
    selected: 'selectedTimeframe',
  },
  aggregation: {
    text: 'leaderboardFilterScreen.Values',
    event: 'Aggregate',
    property: 'aggregateFilter',
    selected: 'selectedAggregate',
  },
  countryName: {
    text: 'leaderboardFilterScreen.Location',
    event: 'Location',
    property: 'locationFilter',
    selected: 'selectedLocation',
  },
  ageRange: {
    text: 'leaderboardFilterScreen.Age',
    event: 'Age',
    property: 'ageFilter',
    selected: 'selectedAge',
  },
  positionName: {
    text: 'leaderboardFilterScreen.Position',
    event: 'Position',
    property: 'positionFilter',
    selected: 'selectedPosition',
  },
  genderName: {
    text: 'leaderboardFilterScreen.Gender',
    event: 'Gender',
    property: 'genderFilter',
    selected: 'selectedGender',
  },
};

const MyCategory = () => {
  const own = useAppSelector(selectDefaultLeaderboard);
  const genderIcon = renderGenderIcon(own?.filterGender);
  return (
    <View style={styles.category}>
      <HalvornText style={uiKitTypography.MARK_PRO_DARK_THEME_BODY_BODY_2}>
        {`${translate('leaderboardFilterScreen.My Category')} - ${translate('leaderboardFilterScreen.Default View')}`}
      </HalvornText>
      <View style={styles.cohort}>
        {genderIcon && <Icon name={genderIcon} size={16} />}
        <HalvornText>{own?.leaderboardName}</HalvornText>
      </View>
      <HalvornText style={uiKitTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1}>
        {translate(
          'leaderboardFilterScreen.My Category is comparing you with similar players (ie Gender Age Group and Position)',
        )}
      </HalvornText>
    </View>
  );
};

interface FilterListProps {
  filters: LeaderboardFilters;
  choices: readonly FilterChoice[];
  onChange: (wanted: FilterDetails) => void;
}

const FilterList = ({ filters, choices, onChange }: FilterListProps) => {
  const own = useAppSelector(selectDefaultLeaderboard);

  const choose = (type: FilterType, value: string | undefined, text: string) => {
    const { event, property } = ROWS[type];
    MixpanelInstance.track(`Leaderboard Filters ${event} changed`, { [property]: text });
    onChange({ ...detailsOf(choices), [type]: value });
  };
  const reset = () => {
    MixpanelInstance.track('Leaderboard Reset Filters Pressed');
    onChange(own?.filterDetails ?? {});
  };

  return (
    <>
      <ScrollView showsVerticalScrollIndicator={false} style={styles.list}>
        {choices.map(({ type, values, chosen }) => {
          const textOf = (value: string) => filterText(type, value, filters.topFilterNames);
          return (
            <ListSelectItem
              key={type}
              itemText={translate(ROWS[type].text)}
              selectValue={textOf(chosen)}
              pickerItems={values.map((value) => ({ key: value, value: textOf(value) }))}
              onValueChange={(text) => {
                // The row reports the text of the choice, since it also shows it.
                const wanted = values.find((value) => textOf(value) === text);
                choose(type, wanted, text);
              }}
              style={styles.row}
            />
          );
        })}
        <MyCategory />
      </ScrollView>
      <HalvornButton
        primary
        noFlex
        disabled={isCategory(choices, own?.filterDetails)}
        buttonStyle={styles.reset}
        onPress={reset}
      >
        {translate('leaderboardFilterScreen.Reset Filters').toUpperCase()}
      </HalvornButton>
    </>
  );
};

/** Lets the player choose any leaderboard by its filters. Each choice narrows the filters below it. */
export const LeaderboardFilterScreen = () => {
  const dispatch = useAppDispatch();
  const filters = useAppSelector(({ leaderboards }) => leaderboards.leaderboardFilters);
  const shownId = useAppSelector(selectShownId);
  const shown = useAppSelector(selectShownLeaderboard);
  const isOwnKnown = useAppSelector(({ leaderboards }) => leaderboards.ownIds !== null);
  /** The filter values that the player wants. Null until one was changed on this screen. */
  const [changed, setChanged] = useState<FilterDetails | null>(null);
  const load = useLoad(getLeaderboardFilters);

  useOnMount(() => trackComponentMountEffect('Leaderboards Filter Screen'));

  const shownDetails = shown?.filterDetails ?? findFilterDetails(shownId, filters?.filterMap);
  const { choices, leaderboardId } = filters
    ? narrowFilters(filters, changed ?? shownDetails ?? {})
    : { choices: [], leaderboardId: null };

  const confirm = () => {
    if (leaderboardId !== null && leaderboardId !== shownId) {
      dispatch(LEADERBOARDS_UPDATE_SELECTED(leaderboardId));
      MixpanelInstance.track(
        'Leaderboard Filter Set',
        Object.fromEntries(
          choices.map(({ type, chosen }) => [
            ROWS[type].selected,
            filterText(type, chosen, filters?.topFilterNames),
          ]),
        ),
      );
    }
    router.pop();
  };

  return (
    <SafeAreaScreen testID="leaderboardsFilterScreen">
      <ScreenHeader
        headerText={translate('leaderboardFilterScreen.Leaderboard Filter')}
        leftIcon="icon24PxCheckmark"
        leftIconFunc={confirm}
        leftAccessibilityLabel="leaderboardsFilterConfirm"
        rightIcon="icon24PxCross"
        rightIconFunc={router.pop}
        rightAccessibilityLabel="leaderboardsFilterCancel"
      />
      <Loaded load={load} hasContent={filters !== null && isOwnKnown}>
        {() => filters && <FilterList filters={filters} choices={choices} onChange={setChanged} />}
      </Loaded>
    </SafeAreaScreen>
  );
};

const line = { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: uiKitColors.GREYS_GREY_4 };

const styles = StyleSheet.create({
  list: { flex: 1 },
  row: { ...line, paddingHorizontal: scaleModerate(24), paddingVertical: scaleModerate(14) },
  category: { padding: scaleModerate(24) },
  cohort: { flexDirection: 'row', alignItems: 'center', gap: 8, marginVertical: 8 },
  reset: { margin: scaleModerate(24) },
});
