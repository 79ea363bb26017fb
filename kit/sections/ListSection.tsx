import {
  HalvornText,
  ListItem,
  ListItemListView,
  ListSelectItem,
  ListSwitchItem,
  SettingsSwitch,
} from 'ui-components';
import SettingsListItem from '@/common/settingsList/SettingsListItem';
import SettingsPicker from '@/common/settingsList/SettingsPicker';
import SettingsToggleItem from '@/common/settingsList/SettingsToggleItem';
import { translate } from '@/i18n/translate';
import { Kept } from '../Kept';
import { report, reportPress } from '../reports';
import { Specimen } from '../Specimen';

const units = ['Km', 'Miles'].map((unit) => ({ key: unit, value: unit, label: unit }));
const press = reportPress('row');

export const ListSection = () => (
  <>
    <Specimen name="ListItem, ListItemListView">
      <ListItem title="Distance" value="9.8 km" />
      <ListItem title="Club" value="Spielvereinigung 1903 Unterhaching-Taufkirchen" />
      <ListItemListView
        data={[
          { title: 'Sprints', value: 31 },
          { title: 'Top speed', value: '29.4 km/h' },
        ]}
      />
    </Specimen>
    <Specimen name="ListSelectItem: live, disabled">
      <Kept name="ListSelectItem" start={20}>
        {(value, change) => (
          <ListSelectItem
            itemText="Minutes each half"
            selectValue={value}
            pickerItems={[20, 30, 45].map((minutes) => ({ key: String(minutes), value: minutes }))}
            onValueChange={change}
          />
        )}
      </Kept>
      <ListSelectItem
        itemText="Players"
        selectValue={11}
        pickerItems={[{ key: '11', value: 11 }]}
        isDisabled
      />
    </Specimen>
    <Specimen name="ListSwitchItem: live, disabled">
      <Kept<boolean> name="ListSwitchItem" start>
        {(value, change) => (
          <ListSwitchItem toggleText="Show me on leaderboards" isSelected={value} onToggleChange={change}>
            <HalvornText>Something under the row</HalvornText>
          </ListSwitchItem>
        )}
      </Kept>
      <ListSwitchItem toggleText="Not for demo players" isDisabled />
    </Specimen>
    <Specimen name="SettingsSwitch, SettingsToggleItem">
      <Kept name="SettingsSwitch" start={false}>
        {(value, change) => (
          <SettingsSwitch
            heading="Notifications"
            switchText="Weekly summary"
            additionalText="Each Monday, if you have played."
            value={value}
            onValueChange={change}
          />
        )}
      </Kept>
      <Kept name="SettingsToggleItem" start={false}>
        {(value, change) => <SettingsToggleItem text="Health data" value={value} onValueChange={change} />}
      </Kept>
    </Specimen>
    <Specimen name="SettingsListItem">
      <SettingsListItem heading="Name" text="Jamie Okafor" textOnly />
      <SettingsListItem
        heading={translate('settingsScreen.Bluetooth ID')}
        text="Runvik-Pod-30AEA4-0012345"
        rightButtonName="clone"
        iconSize={20}
      />
      <SettingsListItem
        heading={translate('settingsScreen.data-and-privacy')}
        linkButtonName={translate('common.Learn more about the Pods')}
      />
      <SettingsListItem
        heading="Version"
        text="2.1.11"
        rightButtonName="clone"
        iconSize={20}
        onPress={press}
      />
      <SettingsListItem settingText="Change password" rightButtonName="angle-right" onPress={press} />
      <SettingsListItem buttonText="Sign out" onPress={press} />
      <SettingsListItem
        text="Halvorn pod"
        additionalText="Last synced yesterday at 21:40"
        rightButtonName="angle-right"
        onPress={press}
      />
      <SettingsListItem text="Team" subText="Harbour Rovers under 17" rightButtonName="angle-right" />
      <SettingsListItem heading="Subscription" linkButtonName="Manage" onPress={press} />
      <SettingsListItem heading="Health data" statusButtonName="CONNECTED" />
      <SettingsListItem
        settingText="Delete account"
        tintColor="#ff6161"
        rightButtonName="angle-right"
        onPress={press}
      />
    </Specimen>
    <Specimen name="SettingsPicker">
      <Kept name="SettingsPicker" start="Km">
        {(value, change) => (
          <SettingsPicker
            heading="Distance"
            settings
            value={value}
            onValueChange={change}
            onModalClose={(closed) => report('closed', closed)}
          >
            {units}
          </SettingsPicker>
        )}
      </Kept>
      <Kept name="SettingsPicker" start="Km">
        {(value, change) => (
          <SettingsPicker
            heading="Heading above"
            labelRenderWhenValid
            fieldStyle
            value={value}
            onValueChange={change}
            onModalClose={(closed) => report('closed', closed)}
          >
            {units}
          </SettingsPicker>
        )}
      </Kept>
    </Specimen>
  </>
);
