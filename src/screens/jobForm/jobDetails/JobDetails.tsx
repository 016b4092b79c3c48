/*
 * Lays out the fields of the first step and connects them to the form store and to the `visit`,
 * which holds the title input and the origin. On opening, it reports the landing and begins to
 * watch the title, sector and city in order to load matching requirements. The button for the next
 * step commits the title, starts the remaining loads, reports the click and only then asks the
 * form to save and move on.
 */
import { reaction } from 'mobx';
import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { useStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { FormController } from '@/stores/jobForm/FormController';
import { numberOnlyInput } from '@/stores/jobForm/inputCleaners';
import { useOnMount } from '@/ui/useOnMount';
import { PrevNextButtons } from '@/ui/widgets/PrevNextButtons';
import { useFirstError } from '../fields/FormPage';
import { FormTextField } from '../fields/FormTextField';
import { reportLanding } from '../fields/reportLanding';
import type { JobFormVisit } from '../JobFormVisit';
import { BonusFields } from './BonusFields';
import { MoneyBackBanner } from './MoneyBackBanner';
import { PlaceFields } from './PlaceFields';
import { RoleFields } from './RoleFields';
import { SalaryFields } from './SalaryFields';
import { SectorField } from './SectorField';
import { TitleField } from './TitleField';

/**
 * The limit is inclusive: 30 passes and 31 does not, although the field has room for two digits.
 * An empty text counts as 0 and passes this check.
 */
const MAX_OPENINGS = 30;

/** Step 1: which job is offered, where, and for what salary. */
export function JobDetails({ visit }: { visit: JobFormVisit }) {
  const form = useStore(FormController);
  const showFirstError = useFirstError();
  // A ref instead of state, because the banner reads it only when its offer arrives, and a touch
  // should not redraw the step.
  const isTouched = useRef(false);
  // Runs in the capture phase, in which the outer view is asked before the fields inside it. It
  // therefore notices a touch on any field of the step.
  const noteTouch = () => {
    isTouched.current = true;
    return false; // Leaves the touch to the field under the finger.
  };

  useOnMount(() => {
    reportLanding(form, visit.origin, {
      newEmployer: AnalyticsEvents.LAND_ON_JOB_DETAIL_AS_NEW_USER,
      employer: AnalyticsEvents.LAND_ON_JOB_DETAIL_AS_EXISTING_USER,
      fromBottomBar: AnalyticsEvents.LAND_ON_JOB_DETAIL_FROM_BB,
      fromEdit: AnalyticsEvents.LAND_ON_JOB_DETAIL_FROM_EDIT,
      otherwise: AnalyticsEvents.LAND_ON_JOB_DETAIL_FROM_FAQ,
    });
    AppAnalytics.sendEventToMetabase(AnalyticsEvents.LAND_ON_JOB_DETAILS);
  });

  // Loads the recommended requirements after each change of title, sector or city, including changes by the app.
  useEffect(
    () =>
      reaction(
        () => {
          const { job_title, industry, city } = form.formInputJson;
          // Joined into one string because `reaction` compares results by identity: a new array
          // would count as a change each time. With `Cook`, `cook` and `pune`, setting the same
          // city again gives the same string and loads nothing.
          return [job_title, industry, city].join('\n');
        },
        () => void form.getIdealSectorConfig(),
        { fireImmediately: true },
      ),
    [form],
  );

  const goOn = () => {
    // Comes first, so that the description, the requirements and the save all start from the
    // committed title.
    visit.title.commit();
    visit.suggestDescription();
    // Retries the recommended requirements if they failed to load, since the next step needs them.
    void form.getIdealSectorConfig();
    AppAnalytics.trackSingularEvent(AnalyticsEvents.CLICK_JP_PAGE_1);
    AppAnalytics.logEvent(
      visit.origin.fromCreateUser
        ? AnalyticsEvents.NEW_USER_CLICK_JP_PAGE_1
        : AnalyticsEvents.EXISTING_USER_CLICK_JP_PAGE_1,
      { jobPostSessionId: form.jobPostSessionId },
    );
    form.saveAndMoveNext(2);
    // Follows `saveAndMoveNext`, so that it looks at the errors as that call leaves them.
    showFirstError();
  };

  return (
    <View onStartShouldSetResponderCapture={noteTouch}>
      <MoneyBackBanner isTouched={isTouched} />
      <TitleField title={visit.title} />
      <SectorField />
      <RoleFields title={visit.title} />
      <PlaceFields />
      <SalaryFields />
      <BonusFields />
      <FormTextField
        field="no_of_openings"
        error="noOfOpeningsError"
        title={AppStrings.no_of_staff_i_need}
        placeholder="2"
        maxLenght={2}
        keyboardType="number-pad"
        clean={numberOnlyInput}
        isValid={(text) => Number(text) <= MAX_OPENINGS}
      />
      <PrevNextButtons showPrev={false} onPressRight={goOn} />
    </View>
  );
}
