import { SessionTypeFilter } from '@/core/reference/gameFormats';
import { translate, translateGameFormat, translateInSentence } from '@/i18n/translate';
import { TrendNoDataOverlay } from './TrendNoDataOverlay';

const SESSION_WORDS: Partial<Record<SessionTypeFilter, () => string>> = {
  [SessionTypeFilter.GAMES]: () => translateInSentence('common.Games'),
  [SessionTypeFilter.TRAINING]: () => translateInSentence('trendScreen.Training sessions'),
  [SessionTypeFilter.ELEVEN_A_SIDE]: () => translateGameFormat('11-A-Side'),
  [SessionTypeFilter.SEVEN_A_SIDE]: () => translateGameFormat('7-A-Side'),
  [SessionTypeFilter.FIVE_A_SIDE]: () => translateGameFormat('5-A-Side'),
};

interface NoTrendsProps {
  isOwn: boolean;
  type: SessionTypeFilter;
  days: number;
}

/** Tells the user for which kind of session there are no trends. */
export const NoTrends = ({ isOwn, type, days }: NoTrendsProps) => (
  <TrendNoDataOverlay
    title={translate('trendScreen.No trend data').toUpperCase()}
    description={translate(
      isOwn
        ? 'trendScreen.You have not uploaded any {{0}} in the last {{1}} days, upload your session to see your trends'
        : 'trendScreen.This player has not uploaded any {{0}} in the last {{1}} days',
      [SESSION_WORDS[type]?.() ?? translateInSentence('common.Sessions'), days],
    )}
  />
);
