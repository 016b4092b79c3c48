/*
 * Lists the help topics as cards, with the contact options below them. HelpHome decides which
 * tiles exist and what a tap on one does, working on the support store and the chat store; this
 * page only draws home.tiles and passes the tapped name to openTile. The support store also goes
 * to the page frame.
 */
import { observer } from 'mobx-react-lite';
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { useStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { HelpHome, type TileName } from '@/stores/help/HelpHome';
import { HelpNSupportStore } from '@/stores/help/HelpNSupportStore';
import { SupportChatStore } from '@/stores/help/SupportChatStore';
import { BaseViewNew } from '@/ui/frames/BaseViewNew';
import { Ionicons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { ContactUs } from '@/ui/widgets/ContactUs';
import { PageScroll } from '@/ui/widgets/PageScroll';
import { ShadowCard } from '@/ui/widgets/ShadowCard';
import { Touchable } from '@/ui/widgets/Touchable';

const ICON = { size: 24, color: Colors.primary };

/**
 * The tile name is the key for its icon, its visible label and the argument of openTile. The
 * Record type forces a new name to get an icon here before the code compiles.
 */
const icons: Record<TileName, ReactNode> = {
  FAQ: <Ionicons name="help-circle-outline" {...ICON} />,
  Chat: <Ionicons name="chatbubbles-outline" {...ICON} />,
  'Refund policy': <Ionicons name="cash-outline" {...ICON} />,
  'Terms and Conditions': <Ionicons name="newspaper-outline" {...ICON} />,
};

/** The first page of the help, opened by the SUPPORT tab. */
const HelpNSupport = observer(function HelpNSupport() {
  const store = useStore(HelpNSupportStore);
  const chat = useStore(SupportChatStore);
  // Created once per mount from both stores, so the tiles and whatever else it holds are kept
  // across renders.
  const [home] = useState(() => new HelpHome(store, chat));
  // home never changes during a mount, so the visit is logged and the loading started once. The
  // result of load is not awaited: the page is drawn at once and, being an observer, again when
  // observable tiles change.
  useEffect(() => {
    AppAnalytics.logEvent(AnalyticsEvents.HELP_LANDING_SCREEN);
    void home.load();
  }, [home]);

  // As the entry page of its tab it offers the menu button in place of a back button.
  return (
    <BaseViewNew
      storeObject={store}
      title={AppStrings.help_and_support}
      showBack={false}
      showHamburger
      isLogOutVisible={false}
    >
      <PageScroll contentContainerStyle={styles.page}>
        {home.tiles.map((name) => (
          <ShadowCard key={name} style={styles.card}>
            <Touchable label={name} style={styles.tile} onPress={() => home.openTile(name)}>
              {icons[name]}
              <AppTextView style={styles.name}>{name}</AppTextView>
              <Ionicons name="chevron-forward" size={20} color={Colors.text} />
            </Touchable>
          </ShadowCard>
        ))}
        <ContactUs source="HelpNSupport" />
      </PageScroll>
    </BaseViewNew>
  );
});

const styles = StyleSheet.create({
  page: { padding: 16, gap: 12 },
  card: { borderRadius: 6, backgroundColor: Colors.white },
  tile: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 60, paddingHorizontal: 16 },
  name: { flex: 1, fontSize: 16, color: Colors.text_dark },
});

export default HelpNSupport;
