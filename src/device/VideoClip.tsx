import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect, useEffectEvent } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

interface Props {
  uri: string;
  /** It can be seen. */
  onStart: () => void;
  onEnd: () => void;
  onFail: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Plays a video from the network, once. */
export function VideoClip({ uri, onStart, onEnd, onFail, style }: Props) {
  const player = useVideoPlayer(uri);
  const tellEnd = useEffectEvent(onEnd);
  const tellStatus = useEffectEvent((status: string) => {
    if (status === 'readyToPlay') onStart();
    if (status === 'error') onFail();
  });
  useEffect(() => {
    const watches = [
      player.addListener('playToEnd', () => tellEnd()),
      player.addListener('statusChange', ({ status }) => tellStatus(status)),
    ];
    // In browsers a player that isn't on the page yet forgets that it was to play.
    player.play();
    tellStatus(player.status);
    return () => watches.forEach((watch) => watch.remove());
  }, [player]);
  return <VideoView player={player} nativeControls={false} contentFit="contain" style={style} />;
}
