import { useIsFocused } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { DBNPSV2 } from '@/screens/feedback/sheets';
import { DatabasePageStore } from '@/stores/candidateDatabase/DatabasePageStore';
import { type DatabasePageParams, databasePageParams } from '@/stores/candidates/routeParams';
import { BaseViewV2 } from '@/ui/frames/BaseViewV2';
import { ErrorNoData } from '@/ui/widgets/ErrorNoData';
import { DatabaseContext, useDatabase } from './DatabaseContext';
import { DatabaseListArea } from './DatabaseListArea';
import { DatabasePageHeader } from './DatabasePageHeader';
import { DatabaseSearch } from './DatabaseSearch';
import { DatabaseTabs } from './DatabaseTabs';
import { DatabaseSheets } from './sheets/DatabaseSheets';
import { CardSkeletons } from './Skeletons';

/** The candidates of one job post. A link can lead from one job post to another while the page is open. */
export default function DatabasePage() {
  const params = useRouteParams(databasePageParams);
  return <DatabaseVisit key={`${params.jobpost_id} ${params.tab}`} params={params} />;
}

function DatabaseVisit({ params }: { params: DatabasePageParams }) {
  const [store] = useState(() => new DatabasePageStore(params));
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
  // Sheets lie over everything, other screens too.
  const isFocused = useIsFocused();
  return (
    <BaseViewV2 pageName="Database" Header={DatabasePageHeader} isLoading={isLoading} Loader={PagePlaceholder}>
      <DatabaseTabs />
      <DatabaseSearch />
      <DatabaseListArea />
      {isFocused && <DatabaseSheets />}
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
