/*
 * Describes each face by a small Look and expands it into the JSON structure that Lottie plays.
 * The helpers build up from values (still, moving) through shapes (bend, eye, disc) to layers, and
 * face puts the layers together. An invisible parent layer carries the motion, so the eyes and the
 * mouth follow it without keyframes of their own.
 */
import type { AnimationObject } from 'lottie-react-native';
import type { Face } from '@/stores/feedback/faces';

/** Builds the five faces as Lottie documents. Eyes and mouth move, the disc behind them stands still. */

type Point = [x: number, y: number];
/**
 * The value is a list because Lottie animates lists of numbers: one angle in degrees for a turn,
 * three coordinates for a shift.
 */
type Keyframe = [frame: number, value: number[]];

interface Look {
  /** A curve from the left to the right corner, bent by a control point. */
  mouth: [left: Point, pull: Point, right: Point];
  /** Closed eyes are drawn as arcs. */
  eyes: 'open' | 'closed';
  turn?: Keyframe[];
  shift?: Keyframe[];
  /** Colours of the disc's gradient, at its top and bottom. */
  disc: [above: number[], below: number[]];
}

const SIZE = 190;
const MIDDLE = SIZE / 2;
/**
 * Length of the whole document: 180 frames at 30 a second are 6 seconds. A player may show only a
 * part of it.
 */
const FRAMES = 180;
const INK = [0.29, 0.2, 0.1, 1];

const still = (k: number | number[]) => ({ a: 0, k });

/**
 * The easing handles are flat at both ends of each stretch, so a movement slows down into a
 * keyframe and starts gently out of it.
 */
const moving = (keyframes: Keyframe[]) => ({
  a: 1,
  k: keyframes.map(([t, s]) => ({ t, s, i: { x: [0.6], y: [1] }, o: { x: [0.4], y: [0] } })),
});

const place = (position: object, rotation: object = still(0)) => ({
  p: position,
  a: still([0, 0, 0]),
  s: still([100, 100, 100]),
  r: rotation,
  o: still(100),
});

const layer = (ind: number, nm: string, more: object) => ({ ind, nm, ip: 0, op: FRAMES, st: 0, sr: 1, bm: 0, ...more });

/**
 * Lottie expects the transform as an item of the group itself. It changes nothing here; anchor and
 * scale are replaced by pairs, since shapes have two dimensions where layers have three.
 */
const group = (...it: object[]) => ({
  ty: 'gr',
  it: [...it, { ty: 'tr', ...place(still([0, 0])), a: still([0, 0]), s: still([100, 100]) }],
});

/** A curve from one end to the other, bent by its control point. */
function bend([[x1, y1], [px, py], [x2, y2]]: Look['mouth']) {
  // Lottie draws cubic curves, and a curve with one control point becomes cubic when each handle
  // reaches two thirds of the way to it. Handles are relative to their own end: for the happy
  // mouth, from (-30, 22) towards (0, 54), the left one is (20, 21.3) and the right one (-20,
  // 21.3).
  const towards = (from: number, to: number) => ((to - from) * 2) / 3;
  const k = {
    c: false,
    v: [
      [x1, y1],
      [x2, y2],
    ],
    i: [
      [0, 0],
      [towards(x2, px), towards(y2, py)],
    ],
    o: [
      [towards(x1, px), towards(y1, py)],
      [0, 0],
    ],
  };
  return { ty: 'sh', ks: { a: 0, k } };
}

const pen = { ty: 'st', c: still(INK), o: still(100), w: still(9), lc: 2, lj: 2 };

/**
 * The y axis points down, so the control point at -38 bends the closed eye upwards from its
 * corners at -16, to a peak at -27.
 */
const eye = (x: number, eyes: Look['eyes']) =>
  eyes === 'closed'
    ? group(
        bend([
          [x - 13, -16],
          [x, -38],
          [x + 13, -16],
        ]),
        pen,
      )
    : group({ ty: 'el', p: still([x, -20]), s: still([11, 15]) }, pen);

/**
 * The gradient list is flat: each stop is its offset followed by three colour parts from 0 to 1.
 * The count p must agree with the two stops. The line from -85 to 85 spans the full height of the
 * 170 wide disc.
 */
const disc = ([above, below]: Look['disc']) =>
  group(
    { ty: 'el', p: still([0, 0]), s: still([170, 170]) },
    {
      ty: 'gf',
      t: 1,
      r: 1,
      o: still(100),
      s: still([0, -85]),
      e: still([0, 85]),
      g: { p: 2, k: still([0, ...above, 1, ...below]) },
    },
  );

/**
 * Earlier layers are drawn on top, so the disc has to come last. Mouth and eyes name layer 1 as
 * parent and are placed relative to it; the disc has no parent. A missing turn is passed on as
 * undefined, which lets place fall back to an angle of 0.
 */
const face = (nm: string, { mouth, eyes, turn, shift, disc: colours }: Look): AnimationObject => ({
  v: '5.5.10',
  nm,
  fr: 30,
  ip: 0,
  op: FRAMES,
  w: SIZE,
  h: SIZE,
  ddd: 0,
  assets: [],
  markers: [],
  layers: [
    layer(1, 'Movement', {
      ty: 3,
      ks: place(shift ? moving(shift) : still([MIDDLE, MIDDLE, 0]), turn && moving(turn)),
    }),
    layer(2, 'Mouth', { ty: 4, parent: 1, ks: place(still([0, 0, 0])), shapes: [group(bend(mouth), pen)] }),
    layer(3, 'Eyes', { ty: 4, parent: 1, ks: place(still([0, 0, 0])), shapes: [eye(-30, eyes), eye(30, eyes)] }),
    layer(4, 'Disc', { ty: 4, ks: place(still([MIDDLE, MIDDLE, 0])), shapes: [disc(colours)] }),
  ],
});

/**
 * A shift replaces the position of the parent layer, so it must be given from the corner of the
 * picture: at(-9, 4) becomes [86, 99, 0].
 */
const at = (x: number, y: number) => [MIDDLE + x, MIDDLE + y, 0];

const yellow: Look['disc'] = [
  [1, 0.87, 0.36],
  [0.98, 0.7, 0.16],
];

/**
 * The Record type makes a missing face a compile error. The documents are built once when the
 * module loads, so a component gets the same object on each render.
 */
export const faceAnimations: Record<Face['key'], AnimationObject> = {
  too_sad: face('Very sad face', {
    mouth: [
      [-32, 42],
      [0, 0],
      [32, 42],
    ],
    eyes: 'closed',
    // Shakes the head.
    shift: [
      [0, at(0, 4)],
      [30, at(-9, 4)],
      [62, at(9, 4)],
      [94, at(-9, 4)],
      [120, at(0, 4)],
    ],
    disc: [
      [1, 0.62, 0.4],
      [0.9, 0.33, 0.24],
    ],
  }),
  sad: face('Sad face', {
    mouth: [
      [-28, 38],
      [0, 14],
      [28, 38],
    ],
    eyes: 'open',
    // Hangs the head.
    shift: [
      [0, at(0, 0)],
      [62, at(0, 12)],
      [120, at(0, 0)],
    ],
    disc: [
      [1, 0.76, 0.38],
      [0.96, 0.53, 0.2],
    ],
  }),
  neutral: face('Neutral face', {
    mouth: [
      [-26, 30],
      [0, 30],
      [26, 30],
    ],
    eyes: 'open',
    turn: [
      [0, [0]],
      [50, [-15]],
      [130, [15]],
      [180, [0]],
    ],
    disc: yellow,
  }),
  happy: face('Happy face', {
    mouth: [
      [-30, 22],
      [0, 54],
      [30, 22],
    ],
    eyes: 'open',
    // Nods.
    shift: [
      [0, at(0, 0)],
      [32, at(0, 9)],
      [62, at(0, -5)],
      [92, at(0, 9)],
      [120, at(0, 0)],
    ],
    disc: yellow,
  }),
  too_happy: face('Very happy face', {
    mouth: [
      [-38, 14],
      [0, 74],
      [38, 14],
    ],
    eyes: 'closed',
    turn: [
      [0, [0]],
      [32, [-10]],
      [90, [10]],
      [120, [0]],
    ],
    disc: [
      [1, 0.9, 0.4],
      [1, 0.74, 0.1],
    ],
  }),
};
