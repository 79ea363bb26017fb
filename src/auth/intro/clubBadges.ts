import { GET_CLUB_BADGES } from '@/core/api/endpoints';
import { load } from '@/core/api/load';
import { listOf } from '@/core/data/readers';
import { ofNobody } from '@/core/store/AppThunk';
import { CLUB_IMAGES_INFO, ClubBadge } from './introSlice';

/** The clubs that the intro shows. A failure leaves those of the last time. */
export const getClubBadge = () => ofNobody(load(GET_CLUB_BADGES, listOf(ClubBadge), CLUB_IMAGES_INFO));
