import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { useStore } from '@/core/stores/useStore';
import { HomeStore } from '@/stores/dashboard/HomeStore';
import { useHasBeenSeen } from '@/ui/useHasBeenSeen';
import type { Dashboard } from './Dashboard';

/** A dashboard that lives as long as its screen. */
export function useDashboard<D extends Dashboard>(Kind: new (homeStore: HomeStore) => D): D {
  const homeStore = useStore(HomeStore);
  const [dashboard] = useState(() => new Kind(homeStore));
  useEffect(() => {
    dashboard.open();
    return () => dashboard.close();
  }, [dashboard]);
  const isSeen = useHasBeenSeen();
  useEffect(() => {
    if (isSeen) dashboard.greet();
  }, [dashboard, isSeen]);
  useFocusEffect(
    useCallback(() => {
      void dashboard.onFocus();
    }, [dashboard]),
  );
  return dashboard;
}
