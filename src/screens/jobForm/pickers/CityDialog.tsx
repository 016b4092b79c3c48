/*
 * Lets the employer search for a city and pick one. The list is loaded when the dialog mounts; the
 * search text and the result live in a `CityLocalityStore`, from which `PlacePicker` is filled. A
 * pick goes to the caller and also starts loading the localities of that city.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import type { CityItem } from '@/api/endpoints/jobForm';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { CityLocalityStore } from '@/stores/jobForm/CityLocalityStore';
import { useOnMount } from '@/ui/useOnMount';
import { PlacePicker } from './PlacePicker';

interface CityDialogProps {
  onSelected: (city: CityItem) => void;
  onRequestClose: () => void;
}

export const CityDialog = observer(function CityDialog({ onSelected, onRequestClose }: CityDialogProps) {
  // The initializer runs once per mounted dialog, so the store survives renders and isn't shared
  // with another dialog.
  const [clStore] = useState(() => new CityLocalityStore());
  useOnMount(() => {
    AppAnalytics.logEvent(AnalyticsEvents.LAND_ON_CITY_DIALOG);
    void clStore.callGetCityList();
  });
  return (
    <PlacePicker
      title="Select City"
      places={clStore.cityData}
      nameOf={({ display_name }) => display_name}
      isLoading={clStore.isLoading}
      error={clStore.showErrorValue}
      searchText={clStore.enteredText}
      onSearch={(text) => {
        clStore.enteredText = text;
      }}
      onSelected={(city) => {
        onSelected(city);
        // Loads the localities in advance: the employer picks one next.
        void clStore.callGetLocalityList(city.constant_name, false);
      }}
      onRequestClose={onRequestClose}
    />
  );
});
