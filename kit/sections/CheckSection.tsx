import { CheckboxListItem, LabelledCheckBox, PillButton, RadioButton, Switch } from 'ui-components';
import CheckBox from 'ui-components/checks/CheckBox';
import { Kept } from '../Kept';
import { report } from '../reports';
import { Row, Specimen } from '../Specimen';

const consent = 'I am at least 13 years old and accept the terms, the privacy policy and the licence.';

const feet = ['Left foot', 'Right foot'];

export const CheckSection = () => (
  <>
    <Specimen name="CheckBox">
      <Row>
        <CheckBox accessibilityLabel="Warm-up" onChange={(value) => report('CheckBox', value)} />
        <CheckBox accessibilityLabel="Match" checked onChange={(value) => report('CheckBox', value)} />
      </Row>
    </Specimen>
    <Specimen name="LabelledCheckBox">
      <LabelledCheckBox
        accessibilityLabel="Accept the terms"
        onPress={(value) => report('LabelledCheckBox', value)}
      >
        {consent}
      </LabelledCheckBox>
    </Specimen>
    <Specimen name="CheckboxListItem: live, disabled">
      <Kept name="CheckboxListItem" start={false}>
        {(value, change) => (
          <CheckboxListItem itemText="Goalkeepers" isSelected={value} onPress={() => change(!value)} />
        )}
      </Kept>
      <CheckboxListItem itemText="Defenders" isSelected isDisabled />
      <CheckboxListItem itemText="Strikers" isDisabled />
    </Specimen>
    <Specimen name="RadioButton" isWide>
      <Kept name="RadioButton" start="Left foot">
        {(value, change) =>
          feet.map((foot) => (
            <RadioButton
              key={foot}
              displayText={foot}
              isSelected={foot === value}
              onPress={() => change(foot)}
            />
          ))
        }
      </Kept>
    </Specimen>
    <Specimen name="PillButton">
      <Kept name="PillButton" start="Left foot">
        {(value, change) => (
          <Row>
            {feet.map((foot) => (
              <PillButton
                key={foot}
                displayText={foot}
                isSelected={foot === value}
                onPress={() => change(foot)}
              />
            ))}
          </Row>
        )}
      </Kept>
    </Specimen>
    <Specimen name="Switch: live, refused by its owner, disabled">
      <Row>
        <Kept name="Switch" start={false}>
          {(value, change) => <Switch accessibilityLabel="Live" value={value} onValueChange={change} />}
        </Kept>
        <Switch accessibilityLabel="Refused" onValueChange={(value) => report('Refused switch', value)} />
        <Switch accessibilityLabel="Disabled" disabled />
        <Switch accessibilityLabel="Disabled, on" disabled value />
      </Row>
    </Specimen>
  </>
);
