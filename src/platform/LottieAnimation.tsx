/*
 * Plays an animation on a canvas in the browser, with a player that is downloaded on demand.
 * `state` leaves 'loading' when the player has the animation or something has failed, and the last
 * effect waits for that. A loop starts through `autoplay`, while a single run is started by that
 * effect. After a failure, a timer as long as the animation calls `onFinish`, so a caller that
 * waits for the end still goes on.
 */
import type { DotLottie, DotLottieReact } from '@lottiefiles/dotlottie-react';
import { useEffect, useMemo, useState } from 'react';
import { View } from 'react-native';
import type { LottieAnimationProps } from './interfaces';
import { useStableCallback } from './useStableCallback';

/** Loads the player with the first animation, since its code is larger than that of most screens. */
async function loadPlayer() {
  // The import at the top is for types alone and loads no code. The address of the WebAssembly
  // file has to be set before the first player is created.
  const { DotLottieReact, setWasmUrl } = await import('@lottiefiles/dotlottie-react');
  setWasmUrl(require('@lottiefiles/dotlottie-web/dist/dotlottie-player.wasm') as string);
  return DotLottieReact;
}

export function LottieAnimation({ source, speed = 1, loop = false, segment, onFinish, style }: LottieAnimationProps) {
  const [Canvas, setCanvas] = useState<typeof DotLottieReact>();
  const [player, setPlayer] = useState<DotLottie | null>(null);
  const [state, setState] = useState<'loading' | 'ready' | 'failed'>('loading');
  const data = useMemo(() => JSON.stringify(source), [source]);
  const finish = useStableCallback(() => onFinish?.());

  useEffect(() => {
    // The component is itself a function, and `setCanvas(component)` would call it as an updater.
    // Hence the wrapping function.
    loadPlayer().then(
      (component) => setCanvas(() => component),
      () => setState('failed'),
    );
  }, []);

  useEffect(() => {
    if (!player) return;
    player.addEventListener('load', () => setState('ready'));
    player.addEventListener('loadError', () => setState('failed'));
    // The animation may have loaded before the listeners were added, in which case no further
    // 'load' event would come.
    if (player.isLoaded) setState('ready');
  }, [player]);

  useEffect(() => {
    if (loop || state === 'loading') return;
    const [from, to] = segment ?? [source.ip, source.op];
    if (state === 'failed' || !player) {
      // Frames divided by frames per second and by speed: 60 frames at 30 per second and speed 2
      // take 1000 ms.
      const timer = setTimeout(finish, ((to - from) / source.fr / speed) * 1000);
      return () => clearTimeout(timer);
    }
    player.addEventListener('complete', finish);
    player.setSegment(from, to);
    player.play();
    return () => player.removeEventListener('complete', finish);
  }, [state, player, source, speed, loop, segment, finish]);

  return (
    <View aria-hidden style={style}>
      {Canvas && <Canvas data={data} speed={speed} loop={loop} autoplay={loop} dotLottieRefCallback={setPlayer} />}
    </View>
  );
}
