import { useEffect, useState } from 'react';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { getLocalCacheJson, setLocalCacheItem } from '@/core/utility/localCache';

/** A document of the static-content host, downloaded once a day. `load` tells of its own failure. */
export function useDailyContent<Content extends object>(
  cacheKey: string,
  load: () => Promise<Content | null>,
  shownEvent: string,
): Content | null {
  const [content, setContent] = useState<Content | null>(null);
  useEffect(() => {
    let isGone = false;
    const show = (found: Content) => {
      if (isGone) return;
      setContent(found);
      AppAnalytics.logEvent(shownEvent);
    };
    const begin = async () => {
      const known = await getLocalCacheJson<Content>(cacheKey);
      if (known) return show(known);
      const loaded = await load();
      if (!loaded) return;
      void setLocalCacheItem(cacheKey, JSON.stringify(loaded));
      show(loaded);
    };
    void begin();
    return () => {
      isGone = true;
    };
  }, [cacheKey, load, shownEvent]);
  return content;
}
