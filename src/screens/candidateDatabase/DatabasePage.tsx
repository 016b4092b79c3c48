import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { DBNPSV2 } from '@/screens/feedback/sheets';
import { DatabasePageStore } from '@/stores/candidateDatabase/DatabasePageStore';
import { databasePageParams } from '@/stores/candidates/routeParams';
import { BaseViewV2 } from '@/ui/frames/BaseViewV2';
import { useIsInFront } from '@/ui/useIsInFront';
import { ErrorNoData } from '@/ui/widgets/ErrorNoData';
import { DatabaseContext, useDatabase } from './DatabaseContext';
import { DatabaseListArea } from './DatabaseListArea';
import { DatabasePageHeader } from './DatabasePageHeader';
import { DatabaseSearch } from './DatabaseSearch';
import { DatabaseTabs } from './DatabaseTabs';
import { DatabaseSheets } from './sheets/DatabaseSheets';
import { CardSkeletons } from './Skeletons';

/** The page that searches the candidate database for one job post. */
export default function DatabasePage() {
  const params = useRouteParams(databasePageParams);
  const [store, setStore] = useState(() => new DatabasePageStore(params));
  // A link to the same job post only opens another tab.
  const [opened, setOpened] = useState(params);
  useEffect(() => {
    if (params === opened) return;
    setOpened(params);
    store.openTab(params.tab);
  }, [store, params, opened]);
  // Header, filters and messages depend on the job post, so the page starts anew when it comes to the front after an
  // edit. An edit that ends while the employer is using the page mustn't close a sheet or drop the selection.
  const isInFront = useIsInFront();
  useEffect(() => {
    const { jobpost_id, current_tab: tab } = store;
    if (isInFront && store.isOutdated) setStore(new DatabasePageStore({ jobpost_id, tab }));
  }, [store, isInFront]);
  useEffect(() => {
    void store.open();
    return () => store.close();
  }, [store]);
  return (
    <DatabaseContext value={store}>
      <DatabaseFrame />
    </DatabaseContext>
  );
}

const DatabaseFrame = observer(function DatabaseFrame() {
  const { isLoading, jobpost_id } = useDatabase();
  return (
    <BaseViewV2 pageName="Database" Header={DatabasePageHeader} isLoading={isLoading} Loader={PagePlaceholder}>
      <DatabaseTabs />
      <DatabaseSearch />
      <DatabaseListArea />
      <DatabaseSheets />
      <DBNPSV2 source="view_candidates" jpId={jobpost_id} />
    </BaseViewV2>
  );
});

const PagePlaceholder = observer(function PagePlaceholder() {
  const store = useDatabase();
  return store.preselectionError ? (
    <ErrorNoData type={store.preselectionError} showRetry onErrorRetryPress={() => void store.loadJob()} />
  ) : (
    <CardSkeletons gap={80} />
  );
});
