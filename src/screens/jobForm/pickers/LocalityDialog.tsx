/*
 * Lets the employer search the localities of one city and pick one. Mounting starts the load, and
 * the dialog's own store holds the list, the search text and the error that are passed to
 * `PlacePicker`.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { CityLocalityStore } from '@/stores/jobForm/CityLocalityStore';
import { useOnMount } from '@/ui/useOnMount';
import { PlacePicker } from './PlacePicker';

interface LocalityDialogProps {
  city: string;
  onSelected: (locality: string) => void;
  onRequestClose: () => void;
}

export const LocalityDialog = observer(function LocalityDialog({
  city,
  onSelected,
  onRequestClose,
}: LocalityDialogProps) {
  // Dialogs that are open at once need a store each: otherwise loading "delhi" would replace the
  // list of "pune".
  const [clStore] = useState(() => new CityLocalityStore());
  useOnMount(() => {
    AppAnalytics.logEvent(AnalyticsEvents.LAND_ON_LOCALITY_DIALOG);
    // Runs on mount only, so another city needs a newly mounted dialog.
    void clStore.callGetLocalityList(city);
  });
  return (
    <PlacePicker
      title="Select Locality"
      places={clStore.localityData}
      nameOf={(locality) => locality}
      isLoading={clStore.isLoading}
      error={clStore.showErrorValue}
      searchText={clStore.enteredText}
      onSearch={(text) => {
        clStore.enteredText = text;
      }}
      onSelected={onSelected}
      onRequestClose={onRequestClose}
    />
  );
});
