import { useEffect, useState } from 'react';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { loadOnceADay } from '@/core/utility/localCache';

/** A document of the static-content host, downloaded once a day. `load` tells of its own failure. */
export function useDailyContent<Content extends object>(
  cacheKey: string,
  load: Parameters<typeof loadOnceADay<Content>>[1],
  shownEvent: string,
): Content | null {
  const [content, setContent] = useState<Content | null>(null);
  useEffect(() => {
    let isGone = false;
    void loadOnceADay(cacheKey, load).then((found) => {
      if (isGone || !found) return;
      setContent(found);
      AppAnalytics.logEvent(shownEvent);
    });
    return () => {
      isGone = true;
    };
  }, [cacheKey, load, shownEvent]);
  return content;
}
