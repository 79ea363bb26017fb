import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import { BusyLayer } from '@/auth/components/BusyLayer';
import { switchToDemo } from '@/auth/demo/demoSwitch';
import { MainButton } from '@/common/buttons/MainButton';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { HOME_CARD_MARGIN } from '@/common/styles/homeCardStyle';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { isStrvSubAccount } from '@/core/userTypes';
import { translate } from '@/i18n/translate';

/** Invites a new player to explore the demo account. */
export const ExploreBox = () => {
  const dispatch = useAppDispatch();
  const isOffered = useAppSelector(
    ({ userData, home }) =>
      !userData.isDemo && !isStrvSubAccount(userData.userType) && !home.latestSession.latestSession,
  );
  const [isBusy, setIsBusy] = useState(false);

  const explore = async () => {
    setIsBusy(true);
    await dispatch(switchToDemo());
    setIsBusy(false);
  };

  return (
    isOffered && (
      <View style={styles.box} testID="exploreTheAppContainer">
        <View>
          <BodyText style={styles.line}>
            {translate('homeScreen.See Halvorn One in action?').toUpperCase()}
          </BodyText>
          <BodyText style={[styles.line, styles.offer]}>
            {translate('homeScreen.Check out the demo').toUpperCase()}
          </BodyText>
        </View>
        <MainButton secondary buttonTestID="exploreTheApp" onPress={explore}>
          {translate('homeScreen.Explore the app')}
        </MainButton>
        {isBusy && <BusyLayer />}
      </View>
    )
  );
};

const styles = StyleSheet.create({
  box: {
    marginHorizontal: HOME_CARD_MARGIN,
    marginTop: scaleModerate(8),
    padding: scaleModerate(20),
    gap: scaleModerate(16),
    borderRadius: 5,
    overflow: 'hidden',
    backgroundColor: `${appColors.GREYS_GREY_4}1a`,
  },
  line: { ...appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1_BOLD, textAlign: 'center' },
  offer: { color: appColors.PRIMARY_HALVORN_ORANGE },
});
