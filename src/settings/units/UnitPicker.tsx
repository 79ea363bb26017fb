import { useRef, useState } from 'react';
import { ensureOnline } from '@/common/alerts/ensureOnline';
import { SettingsPickerRow } from '@/common/settingsList/SettingsCard';
import type { MetricUnit } from '@/core/reference/UnitTable';
import { translateUnit } from '@/i18n/translate';
import { isIOS } from '@/platform/device/os';

interface UnitPickerProps {
  heading: string;
  prompt: string;
  units: readonly MetricUnit[] | undefined;
  /** The unit that is saved on the server. */
  savedUnit: MetricUnit | undefined;
  /** Saves the unit, or tells the user that it failed. Resolves when the server has answered. */
  onSave: (unit: MetricUnit) => Promise<unknown>;
  onChoose: (name: string) => void;
  accessibilityLabel?: string;
  testID?: string;
}

/** Saves a unit as soon as the user chooses it. If that fails, the former unit is shown again. */
export const UnitPicker = ({
  heading,
  prompt,
  units = [],
  savedUnit,
  onSave,
  onChoose,
  accessibilityLabel,
  testID,
}: UnitPickerProps) => {
  /** Shown instead of the saved unit: the one on an open wheel, or one that the server has not confirmed yet. */
  const [pendingUnit, setPendingUnit] = useState<string | null>(null);
  /** The unit of the latest save, until the server has answered. */
  const savingUnit = useRef<string | null>(null);

  const save = async (name: string) => {
    const unit = units.find((offered) => offered.unit === name);
    const isUnchanged = name === (savingUnit.current ?? savedUnit?.unit);
    if (!unit || isUnchanged) {
      // The wheel may have shown other units before it came back to this one.
      setPendingUnit(savingUnit.current);
      return;
    }
    savingUnit.current = name;
    setPendingUnit(name);
    await onSave(unit);
    // If the user has chosen again meanwhile, that later save is still on its way.
    if (savingUnit.current === name) savingUnit.current = null;
    setPendingUnit((latest) => (latest === name ? null : latest));
  };

  const chooseFromList = (name: string) => {
    if (ensureOnline()) {
      onChoose(name);
      save(name);
    }
  };
  /**
   * An iPhone's wheel reports each unit that it passes. The last one is saved when the wheel closes. The network was
   * checked before it opened.
   */
  const showOnWheel = (name: string) => {
    onChoose(name);
    setPendingUnit(name);
  };

  return (
    <SettingsPickerRow
      heading={heading}
      prompt={prompt}
      value={pendingUnit ?? savedUnit?.unit ?? ''}
      onValueChange={isIOS() ? showOnWheel : chooseFromList}
      onModalClose={({ newValue }) => save(newValue)}
      accessibilityLabel={accessibilityLabel}
      testID={testID}
    >
      {units.map(({ unitId, unit }) => ({ key: unitId, value: unit, label: translateUnit(unit) }))}
    </SettingsPickerRow>
  );
};
