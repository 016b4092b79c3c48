import { useState } from 'react';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { loadOnceADay } from '@/core/utility/localCache';
import { useOnEachVisit } from '../useOnEachVisit';

/**
 * A document of the static-content host, cached until midnight. Each visit to the page reads it and reports
 * `shownEvent`. `load` shows its own failures.
 */
export function useDailyContent<Content extends object>(
  cacheKey: string,
  load: Parameters<typeof loadOnceADay<Content>>[1],
  shownEvent: string,
): Content | null {
  const [content, setContent] = useState<Content | null>(null);
  useOnEachVisit(() => {
    let hasEnded = false;
    void loadOnceADay(cacheKey, load).then((found) => {
      if (hasEnded || !found) return;
      setContent(found);
      AppAnalytics.logEvent(shownEvent);
    });
    return () => {
      hasEnded = true;
    };
  });
  return content;
}
