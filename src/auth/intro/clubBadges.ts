import { load } from '@/core/api/answers/load';
import { GET_CLUB_BADGES } from '@/core/api/endpoints';
import { listOf } from '@/core/data/schemas';
import { withoutSession } from '@/core/store/AppThunk';
import { ClubBadge } from './ClubBadge';
import { CLUB_IMAGES_INFO } from './introSlice';

/** Loads the clubs that the intro shows. If this fails, the earlier ones stay. */
export const getClubBadge = () => withoutSession(load(GET_CLUB_BADGES, listOf(ClubBadge), CLUB_IMAGES_INFO));
