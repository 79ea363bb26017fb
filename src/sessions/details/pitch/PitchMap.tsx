import { StyleSheet, View } from 'react-native';
import appColors from '@/common/styles/appColors';
import { translate } from '@/i18n/translate';
import type { Size } from './arrows';
import { HeatmapView } from './HeatmapView';
import { heightOfPitch, PitchGround } from './PitchGround';
import { type PitchMapContent, PitchMapTypes } from './PitchMapTypes';
import { PitchNote } from './PitchNote';
import { PowerPlaysPitchView } from './PowerPlaysPitchView';
import { TopSpeedPitchView } from './TopSpeedPitchView';
import { ZonalPitchView } from './ZonalPitchView';

interface PitchMapProps {
  content: PitchMapContent;
  /** The width in points, which also determines the height. */
  width: number;
  /** The sport that the pitch is for. Defaults to the player's own sport. */
  sportId?: number;
  isExpanded?: boolean;
}

/** Pitches wider than this, in points, have a bolder edge. */
const THIN_EDGE_MAX_WIDTH = 160;

const MissingData = () => <PitchNote>{translate('common.No data is available')}</PitchNote>;

const drawContent = (content: PitchMapContent, area: Size, isExpanded: boolean) => {
  switch (content.type) {
    case PitchMapTypes.heatmap:
      return content.heat?.length ? <HeatmapView heat={content.heat} /> : <MissingData />;
    case PitchMapTypes.topSpeedMap:
      return <TopSpeedPitchView topSpeedPoint={content.topSpeedPoint} area={area} />;
    case PitchMapTypes.powerPlaysMap:
      return content.powerPlays ? (
        <PowerPlaysPitchView powerPlays={content.powerPlays} pitch={content.pitch} area={area} />
      ) : (
        <MissingData />
      );
    case PitchMapTypes.zonalMap:
      return content.zonal?.length ? (
        <ZonalPitchView zonal={content.zonal} isExpanded={isExpanded} />
      ) : (
        <MissingData />
      );
  }
};

/** A map of one half or of a whole session. */
export const PitchMap = ({ content, width, sportId, isExpanded = false }: PitchMapProps) => {
  const area = { width, height: heightOfPitch(width) };
  return (
    <View style={area}>
      <PitchGround sportId={sportId} />
      {drawContent(content, area, isExpanded)}
      <View style={[styles.edge, { borderWidth: width > THIN_EDGE_MAX_WIDTH ? 2 : 1 }]} />
    </View>
  );
};

const styles = StyleSheet.create({
  edge: {
    ...StyleSheet.absoluteFill,
    borderColor: appColors.PRIMARY_HALVORN_WHITE,
    pointerEvents: 'none',
  },
});
