import { useEffect, useState } from 'react';
import { useIsInFront } from '@/ui/useIsInFront';

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

/** A time as the services send it: epoch milliseconds as a number or text, or a date. */
export type Moment = number | string | Date;

function millisecondsOf(moment: Moment): number {
  const milliseconds = Number(moment);
  // "" and 0 mean that there is no time.
  return Number.isNaN(milliseconds) ? Date.parse(String(moment)) : milliseconds || NaN;
}

/** Whether a time has passed. False for an unreadable one. */
export const isOver = (moment: Moment): boolean => millisecondsOf(moment) <= Date.now();

/**
 * Returns the time left until `target` in days, hours, minutes and seconds. The numbers are updated every second,
 * except while another screen covers this one. They are 0 or negative after `target`, and 0 if it can't be parsed.
 */
export function useCountdown(target: Moment): [days: number, hours: number, minutes: number, seconds: number] {
  const end = millisecondsOf(target);
  const [now, setNow] = useState(Date.now);
  const isInFront = useIsInFront();
  useEffect(() => {
    if (!isInFront) return;
    const tick = () => setNow(Date.now());
    tick();
    const timer = setInterval(tick, SECOND);
    return () => clearInterval(timer);
  }, [end, isInFront]);

  const left = end - now || 0;
  return [
    Math.floor(left / DAY),
    Math.floor((left % DAY) / HOUR),
    Math.floor((left % HOUR) / MINUTE),
    Math.floor((left % MINUTE) / SECOND),
  ];
}
