import { type ReactNode, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from 'ui-components/buttons/Touchable';
import { Icon } from 'ui-components/images/Icon';
import { FadeHideView } from 'ui-components/layers/FadeHideView';
import { HalvornText } from 'ui-components/text/HalvornText';
import { scaleModerate } from 'ui-components/theme/scale';
import uiKitTypography from 'ui-components/theme/uiKitTypography';
import { translate } from '@/i18n/translate';
import { type VideoHandle, VideoView } from '@/platform/controls/VideoView';
import { SeekBar } from './SeekBar';

export interface Caption {
  /** In seconds. */
  from: number;
  to: number;
  text: string;
}

export interface VideoPlayerProps {
  /** Undefined if there is no video. */
  videoUrl: string | undefined;
  /** Shown until the video is visible. */
  poster: ReactNode;
  paused: boolean;
  onPlay: () => void;
  onPause: () => void;
  /** Called with true when the video is visible, and with false when only the poster can be shown. */
  onShown?: (isShown: boolean) => void;
  /** The captions of the whole video. The list is empty while captions are switched off. */
  captions: readonly Caption[];
  /** Shown together with the controls. */
  options: ReactNode;
}

const CONTROLS_MS = 5000;
const FADE_MS = 1000;

/** Tells whether the user has just touched the player. While the video runs, this ends after `CONTROLS_MS`. */
const useRecentTouch = (isRunning: boolean) => {
  const [touches, setTouches] = useState(0);
  const [wasJustTouched, setWasJustTouched] = useState(true);

  // biome-ignore lint/correctness/useExhaustiveDependencies(touches): each touch restarts the timer.
  useEffect(() => {
    if (!isRunning || !wasJustTouched) return;
    const timer = setTimeout(() => setWasJustTouched(false), CONTROLS_MS);
    return () => clearTimeout(timer);
  }, [isRunning, wasJustTouched, touches]);

  const noteTouch = () => {
    setTouches(touches + 1);
    setWasJustTouched(true);
  };
  return { wasJustTouched, noteTouch };
};

/** A video with its controls. They are hidden while it plays and the user doesn't touch it. */
export const VideoPlayer = ({
  videoUrl,
  poster,
  paused,
  onPlay,
  onPause,
  onShown,
  captions,
  options,
}: VideoPlayerProps) => {
  const video = useRef<VideoHandle>(null);
  const [hasFailed, setHasFailed] = useState(false);
  const [duration, setDuration] = useState(0);
  const [time, setTime] = useState(0);
  const isShown = duration > 0;
  const isRunning = isShown && !paused;
  const { wasJustTouched, noteTouch } = useRecentTouch(isRunning);
  const showsControls = wasJustTouched || !isRunning;

  const seek = (seconds: number) => {
    video.current?.seek(seconds);
    setTime(seconds);
    noteTouch();
  };
  const handlePress = () => {
    noteTouch();
    if (hasFailed) {
      // This mounts the video again, which makes it load once more.
      setHasFailed(false);
    } else if (isRunning) {
      onPause();
    } else {
      onPlay();
    }
  };
  const end = () => {
    onPause();
    seek(0);
  };

  const caption = captions.find(({ from, to }) => time >= from && time < to);
  return (
    <View style={styles.player}>
      {videoUrl && !hasFailed && (
        <VideoView
          ref={video}
          url={videoUrl}
          isPaused={paused}
          onReady={(seconds) => {
            setDuration(seconds);
            onShown?.(true);
          }}
          onTime={setTime}
          onEnd={end}
          onFailed={() => {
            setHasFailed(true);
            setDuration(0);
            onShown?.(false);
          }}
          onStopped={onPause}
        />
      )}
      {!isShown && <View style={StyleSheet.absoluteFill}>{poster}</View>}
      {videoUrl && (
        <Touchable
          style={styles.surface}
          activeOpacity={1}
          onPress={handlePress}
          accessibilityLabel={translate(isRunning ? 'trainingPlanCommon.pause' : 'trainingPlanCommon.play')}
          testID="videoSurface"
        >
          {showsControls && (isShown || hasFailed) && (
            <View style={styles.playSign}>
              <Icon name={isRunning ? 'pause' : 'play'} size={scaleModerate(28)} />
            </View>
          )}
        </Touchable>
      )}
      {caption && (
        <View style={styles.captionContainer}>
          <HalvornText style={styles.caption}>{caption.text}</HalvornText>
        </View>
      )}
      {showsControls && isShown && <SeekBar time={time} duration={duration} onSeek={seek} />}
      {showsControls && (
        <FadeHideView isVisible duration={FADE_MS} style={styles.options}>
          {options}
        </FadeHideView>
      )}
    </View>
  );
};

const PLAY_SIGN_SIZE = scaleModerate(64);

const styles = StyleSheet.create({
  player: { flex: 1, backgroundColor: '#000000' },
  surface: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  playSign: {
    width: PLAY_SIGN_SIZE,
    height: PLAY_SIGN_SIZE,
    borderRadius: PLAY_SIGN_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#00000099',
  },
  options: { position: 'absolute', top: 0, left: 0, right: 0 },
  captionContainer: {
    position: 'absolute',
    left: scaleModerate(20),
    right: scaleModerate(20),
    bottom: scaleModerate(28),
    alignItems: 'center',
    pointerEvents: 'none',
  },
  caption: {
    ...uiKitTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_4,
    paddingHorizontal: scaleModerate(8),
    textAlign: 'center',
    backgroundColor: '#000000b3',
  },
});
