/*
 * Shows the tips website and reloads it on focus or retry. A load resets the store and raises a
 * counter that is the page's key, so React mounts a fresh WebSite. Messages and failures from the
 * page go to the store, whose showErrorValue takes the page away.
 */
import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useState } from 'react';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { capitalize } from '@/core/utility/labels';
import { WebSite } from '@/platform/WebSite';
import { tipsParams, TipsStore } from '@/stores/help/tips/TipsStore';
import { BaseViewNew } from '@/ui/frames/BaseViewNew';
import { useOnMount } from '@/ui/useOnMount';

/** The marketplace's hiring tips, a web page that is reloaded each time the screen comes to the front. */
const Tips = observer(function Tips() {
  const { showBack = false } = useRouteParams(tipsParams);
  const store = useStore(TipsStore);
  const isFocused = useIsFocused();
  /** Number of loads so far. As the page's key it makes each load start anew. */
  const [loadCount, setLoadCount] = useState(0);
  useOnMount(() => AppAnalytics.logEvent(AnalyticsEvents.LAND_ON_TIPS));
  // The first focus takes the counter from 0 to 1 and a retry from 1 to 2. At 0 no page is drawn,
  // and a new key reloads even an unchanged address.
  const load = useCallback(() => {
    store.resetValues();
    setLoadCount((count) => count + 1);
  }, [store]);
  // The callback must be stable: load sets state, so a new function on each render would run the
  // effect again without end.
  useFocusEffect(load);
  const onMessage = useCallback((message: string) => store.onMessage(message), [store]);
  const onFailure = useCallback(() => void store.fail(), [store]);

  const title = capitalize(AppStrings.tips);
  return (
    <BaseViewNew storeObject={store} title={title} showBack={showBack} isLogOutVisible={false} onErrorRetryPress={load}>
      {loadCount > 0 && !store.showErrorValue && (
        <WebSite
          key={loadCount}
          address={store.address}
          title={title}
          isInFront={isFocused}
          isPrivate
          onMessage={onMessage}
          onFailure={onFailure}
        />
      )}
    </BaseViewNew>
  );
});

export default Tips;
