import { useFocusEffect } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, type IconName, scaleModerate, Touchable } from 'ui-components';
import { LayerBackdrop } from 'ui-components/layers/LayerBackdrop';
import { useLayer } from 'ui-components/layers/useLayer';
import { openScheduler } from '@/calendar/schedule/openScheduler';
import { ensureOnline } from '@/common/alerts/ensureOnline';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import Analytics from '@/core/analytics/Analytics';
import { getSportIcon } from '@/core/reference/sports';
import { router } from '@/core/router/router';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { goToTrainingPlanListScreen } from '@/training/plans/trainingPlanScenes';
import { selectCanChoosePlan } from '@/training/plans/trainingPlansSlice';
import { buttonLayout } from './buttonLayout';

const track = (action: string) => Analytics.trackEvent('Calendar Screen', action);

interface ActivityProps {
  icon: IconName;
  label: string;
  onPress: () => void;
}

const Activity = ({ icon, label, onPress }: ActivityProps) => (
  <Touchable onPress={onPress} style={styles.activity}>
    <BodyText style={appTypography.MARK_PRO_DARK_THEME_BODY_BODY_2}>{label.toUpperCase()}</BodyText>
    <View style={[styles.round, styles.centred, styles.white]}>
      <Icon name={icon} color={appColors.PRIMARY_HALVORN_BLACK} />
    </View>
  </Touchable>
);

const openPlans = () => {
  track('Training Plan FAB Item Pressed');
  goToTrainingPlanListScreen(() => router.popTo('sessionCards'));
};

const dialogProps = () => ({
  role: 'dialog' as const,
  'aria-modal': true,
  'aria-label': translate('calendarScreen.add-sessions-only'),
  tabIndex: -1 as const,
});

/** The calendar's round button. It opens a menu of the activities that the player can plan. */
export const AddActivityButton = () => {
  const dispatch = useAppDispatch();
  const sportId = useAppSelector(({ profile }) => profile.profileData?.sportID);
  const canChoosePlan = useAppSelector(selectCanChoosePlan);
  const [isOpen, setIsOpen] = useState(false);

  const toggle = () => {
    track(isOpen ? 'Add Activity FAB Closed' : 'Add Activity FAB Opened');
    setIsOpen(!isOpen);
  };
  const layer = useLayer(isOpen, toggle);
  // Closes the menu when the user changes tabs: left open, it would take the next tab's back button.
  useFocusEffect(() => () => setIsOpen(false));
  const { size, bottom } = buttonLayout();
  const closeThen = (open: () => void) => () => {
    toggle();
    open();
  };
  const planSessions = () => {
    if (ensureOnline()) {
      track('Add Session Fab Item Pressed');
      dispatch(openScheduler('Calendar'));
    }
  };

  return (
    <View ref={layer} {...(isOpen && dialogProps())} style={styles.layer}>
      {isOpen && <LayerBackdrop onPress={toggle} style={styles.backdrop} />}
      <View style={[styles.corner, { bottom }]}>
        {isOpen && (
          <>
            {canChoosePlan && (
              <Activity
                icon="icon24PxDetails"
                label={translate('calendarFab.training-plan')}
                onPress={closeThen(openPlans)}
              />
            )}
            <Activity
              icon={getSportIcon(sportId)}
              label={translate('calendarFab.session')}
              onPress={closeThen(planSessions)}
            />
          </>
        )}
        <Touchable
          onPress={toggle}
          accessibilityLabel={translate('calendarScreen.add-sessions-only')}
          aria-expanded={isOpen}
          testID="addActivityButton"
          style={[
            { width: size, height: size, borderRadius: size / 2 },
            styles.centred,
            isOpen ? styles.white : styles.orange,
          ]}
        >
          <Icon
            name={isOpen ? 'icon24PxCross' : 'icon24PxPlus'}
            color={isOpen ? appColors.PRIMARY_HALVORN_BLACK : appColors.PRIMARY_HALVORN_WHITE}
          />
        </Touchable>
      </View>
    </View>
  );
};

const ACTIVITY_ICON_SIZE = scaleModerate(56);

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none', outlineWidth: 0 },
  backdrop: { backgroundColor: `${appColors.GREYS_GREY_1}e6` },
  corner: { position: 'absolute', right: 16, alignItems: 'flex-end', gap: scaleModerate(16) },
  activity: { flexDirection: 'row', alignItems: 'center', gap: scaleModerate(12) },
  round: {
    width: ACTIVITY_ICON_SIZE,
    height: ACTIVITY_ICON_SIZE,
    borderRadius: ACTIVITY_ICON_SIZE / 2,
  },
  centred: { alignItems: 'center', justifyContent: 'center' },
  white: { backgroundColor: appColors.PRIMARY_HALVORN_WHITE },
  orange: { backgroundColor: appColors.PRIMARY_HALVORN_ORANGE },
});
