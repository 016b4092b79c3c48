/*
 * Draws the fields for city and locality, and the dialog of whichever one was tapped. A pick
 * closes the dialog, reports the event, and then updates the record and starts the requests that
 * depend on the place. The locality depends on the city: it can't be chosen before there is one,
 * and a new city empties it.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import type { CityItem } from '@/api/endpoints/jobForm';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { showToast } from '@/core/showToast';
import { useStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { FormController } from '@/stores/jobForm/FormController';
import { PickedField } from '../fields/PickedField';
import { CityDialog } from '../pickers/CityDialog';
import { LocalityDialog } from '../pickers/LocalityDialog';

const events = FeatureAnalyticsEvents.job_post_form.job_detail;

/** City and locality of the job. */
export const PlaceFields = observer(function PlaceFields() {
  const form = useStore(FormController);
  // One value for both dialogs, so they can't be open together. Undefined means that neither is.
  const [open, setOpen] = useState<'city' | 'locality'>();
  const { formInputJson: record, formInputError: errors } = form;

  const pickCity = ({ display_name, constant_name }: CityItem) => {
    setOpen(undefined);
    form.report(events.selected_job_city_on_jpf);
    // Choosing the same city again is reported but changes nothing. Without this return, it would
    // empty the locality below.
    if (constant_name === record.city) return;
    // The field shows the display name, while the record keeps the constant one, such as `Pune`
    // and `pune`. The two have to change together.
    form.displayCity = display_name;
    record.city = constant_name;
    // The former locality lies in the former city, so it has to be chosen again.
    record.location = '';
    errors.jobCityError = '';
    // These requests start once the record holds the new city, and the tap doesn't wait for them.
    void form.markCityTraitOnFlagSmithForSignedOut(constant_name);
    void form.checkCallTimings();
    void form.getIdealSectorConfig();
  };
  const pickLocality = (name: string) => {
    setOpen(undefined);
    form.report(events.selected_job_locality_on_jpf);
    // The same locality needs no new sub-cities, so the current answers stay as they are.
    if (name === record.location) return;
    record.location = name;
    errors.jobLocalityError = '';
    void form.getSubCities();
  };
  // Serves the dialogs' close requests. The two pick functions close the dialog themselves,
  // without the event for closing.
  const close = (event: string) => {
    AppAnalytics.logEvent(event);
    setOpen(undefined);
  };

  // While a job is edited, the city has no press handler and stays fixed, but the locality can
  // still change. A tap on the locality without a city shows a toast, since its dialog needs the
  // city.
  return (
    <>
      <PickedField
        title={AppStrings.in_the_city}
        placeholder={AppStrings.select_your_city}
        value={form.displayCity}
        error="jobCityError"
        errorText={errors.jobCityError}
        onPress={form.isEdit ? undefined : () => setOpen('city')}
      />
      <PickedField
        title={AppStrings.for_the_locality}
        placeholder={AppStrings.select_your_locality}
        value={record.location}
        error="jobLocalityError"
        errorText={errors.jobLocalityError}
        onPress={() => (record.city ? setOpen('locality') : showToast(AppStrings.select_city_first))}
      />
      {open === 'city' && (
        <CityDialog onSelected={pickCity} onRequestClose={() => close(AnalyticsEvents.CLICK_CITY_DIALOG_CLOSE)} />
      )}
      {open === 'locality' && (
        <LocalityDialog
          city={record.city}
          onSelected={pickLocality}
          onRequestClose={() => close(AnalyticsEvents.CLICK_LOCALITY_DIALOG_CLOSE)}
        />
      )}
    </>
  );
});
