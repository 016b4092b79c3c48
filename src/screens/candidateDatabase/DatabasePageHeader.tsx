/*
 * Draws the top of the database page: the row with the job title and its edit button, and below it
 * an optional line with details of the job post. Everything shown is read from the store in
 * DatabaseContext, which also keeps whether the details are open. A tap on the title only flips
 * that flag in the store, and the observer then redraws the chevron, the spoken label and the
 * details line together.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import { AppStrings } from '@/core/strings/AppStrings';
import { capitalize, toReplaceUnderscoreBySpace } from '@/core/utility/labels';
import { experienceMap, qualificationMap } from '@/stores/candidateDatabase/databasePageHelpers';
import type { DatabasePageStore } from '@/stores/candidateDatabase/DatabasePageStore';
import { MaterialCommunityIcons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Touchable } from '@/ui/widgets/Touchable';
import { useDatabase } from './DatabaseContext';
import { DatabaseTitle } from './DatabaseTitle';
import { HeaderSkeleton } from './Skeletons';

/** For example "Mumbai, Andheri East | 12th pass or above | Fresher". Missing data is left out. */
function detailsOf({ job_city, job_location, job_qualification, job_experience }: DatabasePageStore): string {
  // The check comes first, so `capitalize` isn't called for a missing city. The empty value is
  // dropped by the filter below.
  const city = job_city && capitalize(job_city);
  const locality = job_location && capitalize(toReplaceUnderscoreBySpace(job_location));
  // It filters twice. The inner filter avoids a stray comma if only the city or only the locality
  // is known, and the outer one drops that whole part if both are missing. With only a
  // qualification known, the result is that text alone, without a bar. With nothing known it is
  // empty, and the header tests for that.
  return [
    [city, locality].filter(Boolean).join(', '),
    qualificationMap[job_qualification ?? ''],
    experienceMap[job_experience ?? ''],
  ]
    .filter(Boolean)
    .join(' | ')
    .trim();
}

/** The job title, with buttons to go back, to show details of the job post and to edit it. */
export const DatabasePageHeader = observer(function DatabasePageHeader() {
  const store = useDatabase();
  const { jobpost_id, jobTitle, showJobDetails, isLoading, preselectionError } = store;
  // Called while rendering, so the observer also tracks the job fields that `detailsOf` reads.
  const details = detailsOf(store);
  // An error ends the skeleton even while `isLoading` is still true. Without details the title
  // can't be pressed and has no chevron, and the line below stays away even if `showJobDetails` is
  // set.
  return (
    <View style={styles.header}>
      <DatabaseTitle>
        {isLoading && !preselectionError ? (
          <HeaderSkeleton />
        ) : (
          <Touchable
            label={`${jobTitle ?? 'Job'}, ${showJobDetails ? AppStrings.show_less : AppStrings.show_more}`}
            disabled={!details}
            style={styles.job}
            onPress={() => store.setShowJobDetails(!showJobDetails)}
          >
            <AppTextView isPageTitle numberOfLines={2} style={styles.title}>
              {jobTitle}
            </AppTextView>
            {details !== '' && (
              <MaterialCommunityIcons
                name={showJobDetails ? 'chevron-up' : 'chevron-down'}
                size={24}
                color={Colors.primaryNew}
              />
            )}
          </Touchable>
        )}
        <Touchable
          label={AppStrings.edit_job_post}
          style={styles.control}
          onPress={() => navigation.navigate(RouteNames.FormMain, { job_id: jobpost_id })}
        >
          <Image source={require('@/Assets/Images/edit-cta.png')} style={styles.edit} />
        </Touchable>
      </DatabaseTitle>
      {showJobDetails && details !== '' && <AppTextView style={styles.details}>{details}</AppTextView>}
    </View>
  );
});

/**
 * The side padding of `details` lines the text up with the title: 6 for the padding of the title
 * row plus 44 for its back button makes 50.
 */
const styles = StyleSheet.create({
  header: { backgroundColor: Colors.white },
  control: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44 },
  job: { flex: 1, flexDirection: 'row', alignItems: 'center', height: 44 },
  title: { fontSize: 18, fontWeight: '700', color: Colors.primaryNew },
  edit: { width: 22, height: 22 },
  details: { paddingHorizontal: 50, paddingBottom: 10, fontSize: 12, color: Colors.greyNew },
});
