import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { useStore } from '@/core/stores/useStore';
import { onForeground } from '@/platform/foreground';
import { HomeStore } from '@/stores/dashboard/HomeStore';
import { useHasBeenSeen } from '@/ui/useHasBeenSeen';
import type { Dashboard } from './Dashboard';

/**
 * Creates the dashboard of a screen. Calls its methods when the screen opens, gets the focus or closes, and when the app
 * returns to the foreground.
 */
export function useDashboard<D extends Dashboard>(Kind: new (homeStore: HomeStore) => D): D {
  const homeStore = useStore(HomeStore);
  const [dashboard] = useState(() => new Kind(homeStore));
  useEffect(() => {
    dashboard.open();
    return () => dashboard.close();
  }, [dashboard]);
  const isSeen = useHasBeenSeen();
  useEffect(() => {
    if (isSeen) dashboard.onFirstSeen();
  }, [dashboard, isSeen]);
  useFocusEffect(
    useCallback(() => {
      void dashboard.onFocus();
      const stopListening = onForeground(() => void dashboard.catchUp());
      return () => {
        stopListening();
        dashboard.isInFront = false;
      };
    }, [dashboard]),
  );
  return dashboard;
}
