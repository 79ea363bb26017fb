import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from 'react-redux';
import { scaleModerate } from 'ui-components';
import type { RootState } from '@/app/rootReducer';
import { saveAndShowSuccess } from '@/common/alerts/saveAndShowSuccess';
import BodyText from '@/common/components/BodyText';
import KeyboardAwareContainer from '@/common/components/KeyboardAwareContainer';
import type { FormValues } from '@/common/forms/Forms';
import { formValues, useFormValues } from '@/common/forms/formValues';
import { useForm, useFormStatus } from '@/common/forms/useForm';
import { firstError } from '@/common/forms/Validator';
import { useLoad } from '@/common/loading/useLoad';
import CarouselPager from '@/common/paging/CarouselPager';
import { TitledScreen } from '@/common/screens/TitledScreen';
import appTypography from '@/common/styles/appTypography';
import { useOnMount } from '@/common/useOnMount';
import Analytics, { AnalyticsEvent } from '@/core/analytics/Analytics';
import { AnalyticsEventNames } from '@/core/analytics/AnalyticsEventNames';
import { MixpanelInstance } from '@/core/analytics/MixpanelInstance';
import { getSubPositionsForSport } from '@/core/reference/loadReferenceLists';
import { selectSubPositionsOf } from '@/core/reference/positionSlice';
import { SportIds } from '@/core/reference/sports';
import { systemWeightTypes, WeightTypes } from '@/core/reference/weight';
import { router } from '@/core/router/router';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { isIOS } from '@/platform/device/os';
import { useScreenSize } from '@/platform/screen/screenSize';
import { birthDateText } from '@/profile/birthDate';
import { BuildControl } from '@/profile/editing/BuildControl';
import { BuildEnd } from '@/profile/editing/BuildEnd';
import { BuildSummary } from '@/profile/editing/BuildSummary';
import { buildPages } from '@/profile/editing/buildPages';
import { HealthKitOffer } from '@/profile/editing/HealthKitOffer';
import { convertedWeight, PROFILE_EDIT_FORM, typedKilograms } from '@/profile/editing/profileForm';
import { usePrefillFromHealthData } from '@/profile/editing/usePrefillFromHealthData';
import { getDigitalAgeConsent } from '@/profile/loadProfile';
import { updateProfile } from '@/profile/saveProfile';

/** The pages with the questions for the signed-in player. */
const useBuildPages = (isInPounds: boolean) => {
  const dispatch = useAppDispatch();
  const profile = useAppSelector(({ profile: { profileData } }) => profileData);
  const consentAge = useAppSelector((state) => state.profile.digitalAgeConsent);
  const sportId = profile?.sportID ?? SportIds.soccer;
  const positions = useAppSelector(selectSubPositionsOf(sportId));
  useLoad(getSubPositionsForSport, sportId);
  useOnMount(() => {
    dispatch(getDigitalAgeConsent());
  });

  const born = profile?.dateOfBirth;
  const birthDate = born === undefined ? undefined : birthDateText(born);
  // While the positions are loading, there is a page for them. It also shows if this fails.
  const hasPosition = positions === undefined || positions.length > 0;
  return buildPages({ consentAge, birthDate, hasPosition }, isInPounds);
};

const BuildPages = () => {
  const store = useStore<RootState>();
  const dispatch = useAppDispatch();
  const profile = useAppSelector(({ profile: { profileData } }) => profileData);
  const playerId = useAppSelector(({ userData }) => userData.playerId) ?? 0;
  const [weightType, setWeightType] = useState(profile?.weightType);
  const isInPounds = weightType === WeightTypes.pounds;
  const pages = useBuildPages(isInPounds);
  /** What the summary above the pages shows: the answers as they were when the player left their pages. */
  const [summary, setSummary] = useState<FormValues<typeof PROFILE_EDIT_FORM>>({});
  usePrefillFromHealthData(isInPounds);

  const form = useForm(PROFILE_EDIT_FORM, {
    initialValues: { displayName: profile?.displayName },
    destroyOnUnmount: true,
    onSubmit: async ({ optedInMarketing: _notSent, weight, ...values }) => {
      Analytics.trackEvent(
        'ProfileEditScreen',
        'Save Profile Pressed from Profile Build',
        new AnalyticsEvent(AnalyticsEventNames.profileSave),
      );
      const changes = {
        ...values,
        weight: weight && typedKilograms(weight, isInPounds),
        weightType,
      };
      await dispatch(
        saveAndShowSuccess(updateProfile(playerId, changes), () => router.open('profileEditSuccessScreen')),
      );
    },
  });
  const { isSubmitting } = useFormStatus(form);
  const values = useFormValues(PROFILE_EDIT_FORM);
  const firstUnanswered = pages.findIndex(({ field, rules }) => field && firstError(rules, field, values));

  /** Adds the answers of all pages before the shown one, because a tap on a dot may skip several pages. */
  const updateSummary = (shownPage: number) => {
    const latest = formValues(store.getState(), PROFILE_EDIT_FORM);
    const answers = pages.slice(0, shownPage).flatMap(({ field }) => (field ? [[field, latest[field]]] : []));
    setSummary((earlier) => ({ ...earlier, ...Object.fromEntries(answers) }));
  };

  const changeUnit = (toPounds: boolean) => {
    // If a condition came before this line, the compiler would redraw all pages for each letter of the name.
    const weight = convertedWeight(values.weight, toPounds);
    const isChanged = toPounds !== isInPounds && form.edit('weight', weight);
    if (!isChanged) return;
    const unitId = toPounds ? WeightTypes.pounds : WeightTypes.kilograms;
    MixpanelInstance.track('Profile Build Edit Screen: Weight Type Changed', {
      weightType: systemWeightTypes.find((type) => type.unitId === unitId)?.unit,
    });
    setSummary((earlier) => ('weight' in earlier ? { ...earlier, weight } : earlier));
    setWeightType(unitId);
  };

  const pageWidth = useScreenSize().width * 0.8;
  return (
    <KeyboardAwareContainer scrollEnabled contentContainerStyle={styles.content}>
      <BuildSummary answers={summary} isInPounds={isInPounds} />
      <CarouselPager
        data={pages}
        renderItem={({ item, index }) => (
          <View style={styles.page}>
            {index === pages.length - 1 ? (
              <BuildEnd form={form} title={translate(item.title)} />
            ) : (
              <>
                <BodyText style={styles.title} isHeading>
                  {translate(item.title)}
                </BodyText>
                <BuildControl page={item} form={form} isInPounds={isInPounds} onUnitChange={changeUnit} />
              </>
            )}
          </View>
        )}
        pagerItemWidth={pageWidth}
        pagerViewWidth={pageWidth}
        pagerViewHeight="100%"
        showArrows
        disableLoop
        hideOnLast
        lastPage={firstUnanswered < 0 ? undefined : firstUnanswered}
        isDisabled={isSubmitting}
        carouselPageChanged={updateSummary}
        style={styles.pager}
      />
    </KeyboardAwareContainer>
  );
};

/** Lets the user build a new profile, with one question on each page. An iPhone first offers its health data. */
export const ProfileBuildEditScreen = () => {
  const offersHealthKit = useAppSelector(
    ({ healthKitStatus }) => isIOS() && !healthKitStatus.isHealthKitAuthorized && !healthKitStatus.skipForNow,
  );
  return (
    <TitledScreen scene="profileBuildEditScreen" title={translate('profileBuildEditScreen.Your Profile')}>
      {offersHealthKit ? <HealthKitOffer /> : <BuildPages />}
    </TitledScreen>
  );
};

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  /** Keeps the arrows in the same place, whatever the height of a page. */
  pager: { flexGrow: 1, alignItems: 'center', paddingVertical: scaleModerate(16) },
  page: { padding: scaleModerate(8) },
  title: {
    ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_2,
    textAlign: 'center',
    marginBottom: scaleModerate(24),
  },
});
