import { useEffect, useState } from 'react';

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

/** A time as the services write it: milliseconds since 1970, also as digits, or a date. */
export type Moment = number | string | Date;

function millisecondsOf(moment: Moment): number {
  const milliseconds = Number(moment);
  // None is written as an empty text or as 0.
  return Number.isNaN(milliseconds) ? Date.parse(String(moment)) : milliseconds || NaN;
}

/** Whether a moment has passed. One that can't be read hasn't. */
export const isOver = (moment: Moment): boolean => millisecondsOf(moment) <= Date.now();

/**
 * The days, hours, minutes and seconds until a moment, counted anew every second. Of a moment that has
 * passed they are zero or less, of one that can't be read zero.
 */
export function useCountdown(target: Moment): [days: number, hours: number, minutes: number, seconds: number] {
  const end = millisecondsOf(target);
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    const timer = setInterval(() => setNow(Date.now()), SECOND);
    return () => clearInterval(timer);
  }, [end]);

  const left = end - now || 0;
  return [
    Math.floor(left / DAY),
    Math.floor((left % DAY) / HOUR),
    Math.floor((left % HOUR) / MINUTE),
    Math.floor((left % MINUTE) / SECOND),
  ];
}
