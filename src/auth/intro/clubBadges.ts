import { GET_CLUB_BADGES } from '@/core/api/endpoints';
import { isRecord } from '@/core/isRecord';
import { logError } from '@/core/log';
import { type AppThunk, ofNobody } from '@/core/store/AppThunk';
import type { ClubBadge } from './introSlice';
import { CLUB_IMAGES_INFO } from './introSlice';

const isBadge = (value: unknown): value is ClubBadge =>
  isRecord(value) &&
  (typeof value.badgeID === 'string' || typeof value.badgeID === 'number') &&
  typeof value.clubIcon === 'string';

/** The clubs that the intro shows. A failure leaves those of the last time. */
export const getClubBadge = (): AppThunk<Promise<void>> =>
  ofNobody(async (dispatch, _getState, { api }) => {
    try {
      const { data } = await api.get(GET_CLUB_BADGES);
      if (Array.isArray(data)) {
        dispatch(CLUB_IMAGES_INFO(data.filter(isBadge)));
      }
    } catch (error) {
      logError(error);
    }
  });
