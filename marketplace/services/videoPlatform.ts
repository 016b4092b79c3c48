/*
 * Serves a browser script that is kept as text, so nothing in it runs on the server. Once loaded,
 * it defines `window.VideoPlayer` and calls `onVideoPlayerReady` if the page has set it, so the
 * page has to do that beforehand. A player takes the place of the element with the given id, calls
 * `onReady` and then reports its states.
 */
import { Hono } from 'hono';

/**
 * Replacement for the video platform's player. It shows a few captions instead of a film, and reports the platform's
 * state numbers: -1 not started, 0 ended, 1 playing, 2 paused.
 */
const player = `
window.VideoPlayer = class {
  constructor(id, { width, height, videoId, events }) {
    const steps = videoId.includes('database')
      ? ['Open the database of a job post', 'Unlock the people who fit', 'Call them and hire']
      : ['Post your job', 'People nearby answer', 'Call them and hire'];
    const second = 1000;
    const duration = 3 * steps.length * second;
    const screen = document.createElement('button');
    screen.style.cssText =
      'padding: 24px; border: 0; color: white; font: 20px/1.4 system-ui; cursor: pointer;' +
      'background: linear-gradient(#f6ae2d, #f6ae2d) left bottom / 0 no-repeat #20294f;';
    screen.style.width = width;
    screen.style.height = height + 'px';
    document.getElementById(id).replaceWith(screen);

    let played = 0;
    let timer;
    const draw = () => {
      const step = Math.min(Math.floor((played / duration) * steps.length), steps.length - 1);
      screen.textContent = timer ? steps[step] : (played ? '❚❚ ' : '▶ ') + steps[step];
      screen.style.backgroundSize = (played / duration) * 100 + '% 4px';
    };
    const change = (state) => {
      clearInterval(timer);
      timer = state === 1 ? setInterval(play, second / 10) : undefined;
      draw();
      events.onStateChange({ target: this, data: state });
    };
    const play = () => {
      played += second / 10;
      if (played < duration) return draw();
      played = 0;
      change(0);
    };
    screen.onclick = () => change(timer ? 2 : 1);
    events.onReady({ target: this });
    change(-1);
  }
};
window.onVideoPlayerReady?.();
`;

/**
 * With three captions the player runs for 3 × 3 = 9 seconds. At 4 seconds, 4 / 9 × 3 rounds down
 * to 1, which is the second caption.
 */
export const videoPlatform = () =>
  new Hono().get('/video-player.js', (c) => c.body(player, 200, { 'Content-Type': 'text/javascript' }));
