import { useVideoPlayer, VideoView, type VideoSource } from 'expo-video';
import { useEffect } from 'react';
import { AppState, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

type Props = {
  source: VideoSource;
  /** Repeats the video. Otherwise it stops at its last frame. */
  loop: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Plays a silent video as a background that ignores touches. */
export function BackgroundVideo({ source, loop, style }: Props) {
  const player = useVideoPlayer(source, (created) => {
    created.muted = true;
    created.audioMixingMode = 'mixWithOthers';
    // The phone may still turn off its screen.
    created.keepScreenOnWhilePlaying = false;
  });

  useEffect(() => {
    player.play();
    // A phone pauses the video in the background. One that has ended would start again in a browser.
    const foreground = AppState.addEventListener('change', (state) => {
      if (state === 'active' && player.currentTime < player.duration) player.play();
    });
    return () => foreground.remove();
  }, [player]);

  useEffect(() => {
    if (!loop) return;
    const atEnd = player.addListener('playToEnd', () => {
      player.replay();
      player.play();
    });
    return () => atEnd.remove();
  }, [player, loop]);

  return (
    <View style={style} pointerEvents="none">
      <VideoView player={player} style={styles.video} contentFit="cover" nativeControls={false} />
    </View>
  );
}

const styles = StyleSheet.create({ video: { width: '100%', height: '100%' } });
