import { type RouteProp, useIsFocused, useRoute } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { navigation } from '@/core/navigation/navigation';
import type { StackParams } from '@/core/navigation/routeParams';
import { onBackKey } from '@/platform/backKey';
import type { WebSiteHandle } from '@/platform/interfaces';
import { WebSite } from '@/platform/WebSite';
import { Colors } from '@/ui/theme/Colors';

/** The checkout of the payments host. It ends on a link into the app. */
export default function MwebCheckoutPage() {
  const { mwebCheckoutUrl } = useRoute<RouteProp<StackParams, 'MwebCheckoutPage'>>().params;
  const isFocused = useIsFocused();
  const site = useRef<WebSiteHandle>(null);
  const [isLoaded, setIsLoaded] = useState(false);

  // Once the payment has ended, its status lies above this page.
  useEffect(() => {
    if (!isFocused) return;
    return onBackKey(() => {
      if (!site.current?.goBack()) navigation.pop();
      return true;
    });
  }, [isFocused]);

  return (
    <View style={styles.page}>
      <WebSite
        ref={site}
        address={mwebCheckoutUrl}
        title="Payment"
        isInFront={isFocused}
        onLoad={() => setIsLoaded(true)}
      />
      {!isLoaded && (
        <ActivityIndicator accessibilityLabel="Loading" size={80} color={Colors.primaryNew} style={styles.loading} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  loading: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
