/*
 * Draws a screen's header before the code of that screen has arrived, so that the user can already
 * go back. ScreenHeader takes the name of the current route, finds a function under it in
 * `headers` and calls this with the route's parameters. Stack routes and tabs share the table, so
 * one name can't have a different header in each.
 */
import { useRoute } from '@react-navigation/native';
import { type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { flag, id, text } from '@/core/describe';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import type { StackRoute, TabName } from '@/core/navigation/routeParams';
import { type ParamsOf, useRouteParams } from '@/core/navigation/useRouteParams';
import { AppStrings } from '@/core/strings/AppStrings';
import { capitalize } from '@/core/utility/labels';
import { DatabaseTitle } from '@/screens/candidateDatabase/DatabaseTitle';
import { HeaderSkeleton } from '@/screens/candidateDatabase/Skeletons';
import { FormTitle } from '@/screens/jobForm/FormTitle';
import { FrameHeader, type FrameHeaderProps } from '@/ui/frames/FrameHeader';
import { PageHeader } from '@/ui/frames/PageHeader';
import { Ionicons } from '@/ui/icons/vectorIcons';
import { languageAndContent, textFrom } from '@/ui/language/languageAndContent';
import { Colors } from '@/ui/theme/Colors';
import { Touchable } from '@/ui/widgets/Touchable';

/**
 * A header can read only the parameters described here. One that needs another parameter must have
 * it added, which also extends the type of `Header`.
 */
const headerParams = { title: text, jobTitle: text, job_id: id, fromProfile: flag, showBack: flag };

type Header = (params: ParamsOf<typeof headerParams>) => ReactNode;

/**
 * `look` is spread last, so it can override what stands before it: with `menu`, showBack is first
 * true, then false.
 */
const frame = (title?: string, look?: Partial<FrameHeaderProps>) => <FrameHeader showBack title={title} {...look} />;
const menu = { showBack: false, showHamburger: true };

/** The back arrow of a screen that has no header bar. */
const arrow = (leave = () => navigation.goBack()) => (
  <Touchable label={AppStrings.back} style={styles.arrow} onPress={leave}>
    <Ionicons name="arrow-back" size={24} color={Colors.primary} />
  </Touchable>
);

/**
 * Having a job_id means that an existing post is edited. Without one, isEdit is false, as for the
 * Add tab.
 */
const jobForm: Header = ({ job_id }) => <FormTitle isEdit={Boolean(job_id)} onBack={() => navigation.goBack()} />;
const candidates: Header = ({ jobTitle }) => frame(jobTitle);
const analytics: Header = () => frame('Hiring Analytics', menu);
const help: Header = () => frame(AppStrings.help_and_support, menu);

/** The headers by route or tab. Screens missing here have no Back button, or one that only their own code can draw. */
const headers: Partial<Record<StackRoute | TabName, Header>> = {
  // The entries are functions, so their texts are read whenever a header is drawn, not once when
  // this module loads.
  Drawer: () => frame(AppStrings.job_list, { showBack: false }),
  Jobs: () => frame(AppStrings.job_list, menu),
  // The tab and PackageList show the same page, but the tab has a Back button only if its route
  // parameters ask for one.
  wallet: ({ showBack = false }) => <PageHeader pageName="Pricing" showBack={showBack} />,
  PackageList: () => <PageHeader pageName="Pricing" showBack />,
  Add: jobForm,
  FormMain: jobForm,
  Analytics: analytics,
  Support: help,
  HelpNSupport: help,
  NotificationHistory: () => frame(textFrom(languageAndContent.productContent, 'Notifications')),
  // Without fromProfile, the header has no Back button.
  LanguageSelection: ({ fromProfile = false }) => frame(AppStrings.select_language, { showBack: fromProfile }),
  ForgotPassword: () => arrow(),
  EnterOtpScreen: () => arrow(),
  // Unlike the other arrows, this one doesn't go one step back but resets the navigation to the
  // sign-in.
  EnterPasswordScreen: () => arrow(() => void navigation.navigateAndReset(RouteNames.Login)),
  CompanyProfile: () => frame('Profile'),
  MwebCheckoutPage: () => arrow(),
  DatabasePage: () => (
    <DatabaseTitle>
      <HeaderSkeleton />
    </DatabaseTitle>
  ),
  ViewCandidatesNew: candidates,
  HiredPlanViewCandidatesNew: candidates,
  FilterNew: () => frame('Filters'),
  PaymentOptions: () => frame(AppStrings.payment_methods),
  PaymentStatusNew: () => frame(AppStrings.payment_status),
  MyTransactions: () => frame(AppStrings.my_transactions),
  HelpNSupportLayout: ({ title }) => frame(title),
  FaqSearch: () => arrow(),
  HelpNSupportContact: () => frame('Contact Us'),
  HelpScreen: () => frame('Help'),
  ChatSubstitute: () => frame('Important Message'),
  Tips: ({ showBack = false }) => frame(capitalize(AppStrings.tips), { showBack }),
  TipsComments: () => frame(AppStrings.comments),
  NetworkLogger: () => <PageHeader pageName="Network Requests" showBack />,
};

/** The header of a screen whose code is still loading. */
export function ScreenHeader() {
  const { name } = useRoute();
  const params = useRouteParams(headerParams);
  // The cast only satisfies the type of the index, since the name may also be that of a tab. For a
  // name without an entry, `?.` gives undefined and no header is drawn.
  return headers[name as StackRoute]?.(params);
}

const styles = StyleSheet.create({
  arrow: { justifyContent: 'center', width: 44, height: 56, paddingHorizontal: 10 },
});
