import { type ReactNode, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { scaleModerate } from 'ui-components';
import { IconButton } from 'ui-components/buttons/IconButton';
import CardContainer from '@/common/cards/CardContainer';
import { MetricContext } from '@/common/charts/AnimatedNumber';
import { opacityAnimation } from '@/common/styles/animations';
import { useOnMount } from '@/common/useOnMount';
import { AppEventBus, OPEN_INFO_MODAL } from '@/core/events/AppEventBus';
import { getMetricInfoModalHeadingFromKey, type MetricKey } from '@/core/reference/metrics';
import { translate } from '@/i18n/translate';

/** The section of the metric's explanation that the help button of each card opens. */
export const infoModalOrderIndexes = {
  sessionDetails: { MetricCard: 0, ComparisonCard: 2, FiveMinBreakdownCard: 3, PitchCard: 4 },
} as const;

interface SessionDetailsCardProps {
  /** The metric that the help button explains. */
  metricKey: MetricKey;
  heading: string;
  isShareable: boolean;
  infoModalIndex?: number;
  children: ReactNode;
  cardBodyStyle?: StyleProp<ViewStyle>;
  cardTitleStyle?: StyleProp<TextStyle>;
}

const FADE_MS = 800;

const FadeIn = ({ children }: { children: ReactNode }) => {
  const [opacity] = useState(() => new Animated.Value(0));
  useOnMount(() => {
    const fade = opacityAnimation(opacity, 1, FADE_MS);
    fade.start();
    return () => fade.stop();
  });
  return <Animated.View style={{ opacity }}>{children}</Animated.View>;
};

/** The frame of each card about a session, with a help button. It fades in when it first appears. */
export const SessionDetailsCard = ({
  metricKey,
  heading,
  isShareable,
  infoModalIndex = 0,
  children,
  cardBodyStyle,
  cardTitleStyle,
}: SessionDetailsCardProps) => {
  const openInfo = () =>
    AppEventBus.emit(OPEN_INFO_MODAL, {
      heading: getMetricInfoModalHeadingFromKey(metricKey),
      key: `sd_${metricKey}`,
      sectionIndex: infoModalIndex,
    });

  return (
    <CardContainer
      title={heading}
      headerNoOfLines={2}
      icon={
        <IconButton
          name="icon24PxHelp"
          onPress={openInfo}
          accessibilityLabel={`${heading} ${translate('common.explained')}`}
        />
      }
      shareable={isShareable}
      cardBodyStyle={[styles.body, cardBodyStyle]}
      cardTitleStyle={cardTitleStyle}
    >
      <FadeIn>
        <MetricContext value={metricKey}>{children}</MetricContext>
      </FadeIn>
    </CardContainer>
  );
};

const styles = StyleSheet.create({ body: { paddingTop: scaleModerate(10) } });
