/*
 * Opens a job post, shows a frame with its title, and puts three lazily built candidate lists in
 * tabs once the job is there. The passed object holds the job, the chosen tab and the initial
 * filter, so the tab bar only reflects its state. It is opened on mount and closed on unmount, and
 * a retry after an error loads it again.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { TabBar, TabView } from 'react-native-tab-view';
import { navigation } from '@/core/navigation/navigation';
import { useBackKey } from '@/core/navigation/useBackKey';
import { AppStrings } from '@/core/strings/AppStrings';
import { type CandidateTab, CandidateTabType } from '@/stores/candidates/CandidateTabType';
import type { ShownJob } from '@/stores/candidates/ShownJob';
import { BaseViewNew } from '@/ui/frames/BaseViewNew';
import { appFont } from '@/ui/theme/appFont';
import { Colors } from '@/ui/theme/Colors';
import { Progress } from '@/ui/widgets/Progress';
import { Candidates } from './Candidates';

/**
 * The order is significant: the index of a type is the value kept as the chosen tab, and the
 * titles below follow the same order. Move an entry here only together with its title and with
 * code that compares tab numbers.
 */
const types: CandidateTab[] = [
  CandidateTabType.CONTACTED_CANDIDATES,
  CandidateTabType.MATCHED_CANDIDATES,
  CandidateTabType.UNLOCKED_CANDIDATES,
];

interface JobCandidatesProps {
  shown: ShownJob;
}

/** A job post's candidates in three tabs. Each tab loads its list when it is first opened. */
export const JobCandidates = observer(function JobCandidates({ shown }: JobCandidatesProps) {
  useEffect(() => {
    // The promise is not returned, because React expects an effect to return its cleanup function.
    void shown.open();
    // Runs on unmount and also before another object is opened, so each opened one is closed
    // again.
    return () => shown.close();
  }, [shown]);
  useBackKey(navigation.goBack);
  return (
    <BaseViewNew storeObject={shown} title={shown.title} onErrorRetryPress={() => void shown.load()}>
      {shown.job && <Tabs shown={shown} />}
    </BaseViewNew>
  );
});

/**
 * Rendered only when the job exists. A separate observer keeps a change of tab from redrawing the
 * whole frame.
 */
const Tabs = observer(function Tabs({ shown }: JobCandidatesProps) {
  const { width } = useWindowDimensions();
  // Read on each render and not stored with the routes, so the titles can change while the routes
  // stay the same.
  const titles = [AppStrings.contacted, AppStrings.matched, AppStrings.unlocked];
  const { job, tab } = shown;
  // Kept in state so that the tab view gets the same route objects on each render. The keys must
  // be strings, hence the conversion, while the type itself travels along for the scene.
  const [routes] = useState(() => types.map((type) => ({ key: String(type), type })));
  return (
    <TabView
      lazy
      navigationState={{ index: tab, routes }}
      initialLayout={{ width }}
      commonOptions={{ labelStyle: styles.label }}
      options={Object.fromEntries(routes.map(({ key }, index) => [key, { labelText: titles[index] }]))}
      renderLazyPlaceholder={() => (
        <View style={styles.waiting}>
          <Progress />
        </View>
      )}
      renderTabBar={(props) => (
        <TabBar
          {...props}
          activeColor={Colors.primary}
          inactiveColor={Colors.text}
          indicatorStyle={styles.underline}
          style={styles.bar}
        />
      )}
      renderScene={({ route }) =>
        job && (
          <Candidates
            type={route.type}
            job={job}
            initialFilter={shown.initialFilter}
            isShown={types[tab] === route.type}
          />
        )
      }
      onIndexChange={(index) => {
        // The tab view is controlled: without this assignment a tap or swipe would not keep the
        // new tab. With index 1, the matched list gets isShown as true and the other two get
        // false.
        shown.tab = index;
      }}
    />
  );
});

const styles = StyleSheet.create({
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  bar: { backgroundColor: Colors.white },
  underline: { backgroundColor: Colors.primary },
  label: { fontFamily: appFont, fontSize: 12 },
});
