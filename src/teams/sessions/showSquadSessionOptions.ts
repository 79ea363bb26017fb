import type { SquadDayCard } from '@/calendar/DayCards';
import { ensureOnline } from '@/common/alerts/ensureOnline';
import { saveOrShowError } from '@/common/alerts/saveOrShowError';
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

/** Opens the form for the filter that the card shows or, without `isEdit`, for another one. */
const openSetup = (card: SquadDayCard, { isEdit }: { isEdit: boolean }) => {
  if (ensureOnline()) {
    router.open('squadSessionSetupScreen', {
      isEdit,
      squadId: card.squadId,
      dayStartTimestamp: dayStartTimestampOf(card),
      coachSessionFilterId: card.coachSessionFilterId,
      initialValues: initialValuesOf(card, isEdit),
    });
  }
};

const confirmRemoval = (removeFilter: () => void) => {
  const message = translate('squadCompletedSessionCard.This action will permanently remove this filter');
  const cancel = { text: translate('common.Cancel'), style: 'cancel' } as const;
  const remove = { style: 'destructive', onPress: removeFilter } as const;
  if (isIOS()) {
    const text = translate('squadCompletedSessionCard.Delete Squad Session Filter');
    optionSheet({ message, options: [cancel, { ...remove, text }] });
  } else {
    const title = translate(
      'squadCompletedSessionCard.Are you sure you want to delete this squad session filter?',
    );
    alert(title, message, [cancel, { ...remove, text: translate('common.Delete') }]);
  }
};

/**
 * A filter selects the hours of the day that were the session. Without one, the card shows the whole day, and
 * "Edit Session" adds the first filter. A card with a filter also lets the coach add another one, or remove this one.
 */
const coachOptions =
  (card: SquadDayCard): AppThunk<DialogButton[]> =>
  (dispatch) => {
    const { squadId, coachSessionFilterId } = card;
    const addFilter = () => openSetup(card, { isEdit: false });
    const editText = translate('common.Edit Session');
    if (!coachSessionFilterId) {
      return [{ text: editText, onPress: addFilter }];
    }
    const day = { squadId, dayStartTimestamp: dayStartTimestampOf(card) };
    const removeFilter = () => {
      if (ensureOnline()) {
        track('Delete SquadSession');
        confirmRemoval(() => dispatch(saveOrShowError(deleteSquadSessionFilter(day, coachSessionFilterId))));
      }
    };
    return [
      { text: translate('common.Create new session'), onPress: addFilter },
      { text: editText, onPress: () => openSetup(card, { isEdit: true }) },
      {
        text: translate('squadCompletedSessionCard.Reset session'),
        style: 'destructive',
        onPress: removeFilter,
      },
    ];
  };

interface SquadSessionOptions {
  isCoach: boolean;
  /** Given only where the card has no share button, so that sharing is one of the options. */
  share?: () => void;
}

export const showSquadSessionOptions =
  (card: SquadDayCard, { isCoach, share }: SquadSessionOptions): AppThunk =>
  (dispatch) => {
    track('More Options Pressed');
    showMoreOptions([
      ...(share ? [{ text: translate('common.Share Session'), onPress: share }] : []),
      ...(isCoach ? dispatch(coachOptions(card)) : []),
    ]);
  };
