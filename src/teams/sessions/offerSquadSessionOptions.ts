import type { SquadDayCard } from '@/calendar/DayCards';
import { canReachServer } from '@/common/alerts/canReachServer';
import { saveOrTell } from '@/common/alerts/saveOrTell';
import { showMoreOptions } from '@/common/alerts/showMoreOptions';
import Analytics from '@/core/analytics/Analytics';
import { screens } from '@/core/analytics/screens';
import { router } from '@/core/router/router';
import type { AppThunk } from '@/core/store/AppThunk';
import { MILLIS_IN_SECOND, timestampToDayStart } from '@/core/time/time';
import { translate } from '@/i18n/translate';
import { isIOS } from '@/platform/device/os';
import { alert } from '@/platform/dialogs/alert';
import { optionSheet } from '@/platform/dialogs/optionSheet';
import type { DialogButton } from '@/platform/dialogs/systemDialog';
import { deleteSquadSessionFilter } from './squadSessionFilter';
import { initialValuesOf } from './squadSessionForm';

const track = (label: string) => Analytics.trackEvent(screens.SquadSessionCard, label);

/** Unix seconds. */
export const dayStartTimestampOf = ({ startTime }: SquadDayCard) =>
  timestampToDayStart(startTime) / MILLIS_IN_SECOND;

const openSetup = (card: SquadDayCard, isEdit: boolean) => {
  if (canReachServer()) {
    router.open('squadSessionSetupScreen', {
      isEdit,
      squadId: card.squadId,
      dayStartTimestamp: dayStartTimestampOf(card),
      coachSessionFilterId: card.coachSessionFilterId,
      initialValues: initialValuesOf(card, isEdit),
    });
  }
};

const askToReset = (reset: () => void) => {
  const message = translate('squadCompletedSessionCard.This action will permanently remove this filter');
  const keep = { text: translate('common.Cancel'), style: 'cancel' } as const;
  const remove = { style: 'destructive', onPress: reset } as const;
  if (isIOS()) {
    const text = translate('squadCompletedSessionCard.Delete Squad Session Filter');
    optionSheet({ message, options: [keep, { ...remove, text }] });
  } else {
    const title = translate(
      'squadCompletedSessionCard.Are you sure you want to delete this squad session filter?',
    );
    alert(title, message, [keep, { ...remove, text: translate('common.Delete') }]);
  }
};

/** A coach can first limit the day to one session, then add more sessions or go back to the whole day. */
const coachOptions =
  (card: SquadDayCard): AppThunk<DialogButton[]> =>
  (dispatch) => {
    const { squadId, coachSessionFilterId } = card;
    const edit = (isEdit: boolean) => ({
      text: translate('common.Edit Session'),
      onPress: () => openSetup(card, isEdit),
    });
    if (!coachSessionFilterId) {
      return [edit(false)];
    }
    const day = { squadId, dayStartTimestamp: dayStartTimestampOf(card) };
    const reset = () => {
      if (canReachServer()) {
        track('Delete SquadSession');
        askToReset(() => dispatch(saveOrTell(deleteSquadSessionFilter(day, coachSessionFilterId))));
      }
    };
    return [
      { text: translate('common.Create new session'), onPress: () => openSetup(card, false) },
      edit(true),
      {
        text: translate('squadCompletedSessionCard.Reset session'),
        style: 'destructive',
        onPress: reset,
      },
    ];
  };

interface Offer {
  isCoach: boolean;
  /** Given only where the card has no share button, so that sharing is one of the options. */
  share?: () => void;
}

export const offerSquadSessionOptions =
  (card: SquadDayCard, { isCoach, share }: Offer): AppThunk =>
  (dispatch) => {
    track('More Options Pressed');
    showMoreOptions([
      ...(share ? [{ text: translate('common.Share Session'), onPress: share }] : []),
      ...(isCoach ? dispatch(coachOptions(card)) : []),
    ]);
  };
