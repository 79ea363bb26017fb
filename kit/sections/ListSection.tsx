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
import { Example } from '../Example';
import { report, reportPress } from '../reports';
import { WithState } from '../WithState';

const units = ['Km', 'Miles'].map((unit) => ({ key: unit, value: unit, label: unit }));
const press = reportPress('row');

export const ListSection = () => (
  <>
    <Example name="ListItem, ListItemListView">
      <ListItem title="Distance" value="9.8 km" />
      <ListItem title="Club" value="Spielvereinigung 1903 Unterhaching-Taufkirchen" />
      <ListItemListView
        data={[
          { title: 'Sprints', value: 31 },
          { title: 'Top speed', value: '29.4 km/h' },
        ]}
      />
    </Example>
    <Example name="ListSelectItem: live, disabled">
      <WithState name="ListSelectItem" initialValue={20}>
        {(value, change) => (
          <ListSelectItem
            itemText="Minutes each half"
            selectValue={value}
            pickerItems={[20, 30, 45].map((minutes) => ({ key: String(minutes), value: minutes }))}
            onValueChange={change}
          />
        )}
      </WithState>
      <ListSelectItem
        itemText="Players"
        selectValue={11}
        pickerItems={[{ key: '11', value: 11 }]}
        isDisabled
      />
    </Example>
    <Example name="ListSwitchItem: live, disabled">
      <WithState<boolean> name="ListSwitchItem" initialValue>
        {(value, change) => (
          <ListSwitchItem toggleText="Show me on leaderboards" isSelected={value} onToggleChange={change}>
            <HalvornText>Content below the row</HalvornText>
          </ListSwitchItem>
        )}
      </WithState>
      <ListSwitchItem toggleText="Not for demo players" isDisabled />
    </Example>
    <Example name="SettingsSwitch, SettingsToggleItem">
      <WithState name="SettingsSwitch" initialValue={false}>
        {(value, change) => (
          <SettingsSwitch
            heading="Notifications"
            switchText="Weekly summary"
            additionalText="Each Monday, if you have played."
            value={value}
            onValueChange={change}
          />
        )}
      </WithState>
      <WithState name="SettingsToggleItem" initialValue={false}>
        {(value, change) => <SettingsToggleItem text="Health data" value={value} onValueChange={change} />}
      </WithState>
    </Example>
    <Example name="SettingsListItem">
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
    </Example>
    <Example name="SettingsPicker">
      <WithState name="SettingsPicker" initialValue="Km">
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
      </WithState>
      <WithState name="SettingsPicker" initialValue="Km">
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
      </WithState>
    </Example>
  </>
);
