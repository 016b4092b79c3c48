/*
 * Loads the logo from the static content address; a failed load is reported to useReload, and a
 * changed attempt, used as the key, mounts a new Image that requests it again.
 */
import { Image, StyleSheet } from 'react-native';
import { useReload } from '@/platform/useReload';
import { Config } from '@/settings';

export function ZentroviaLogo() {
  const { attempt, onError } = useReload();
  return (
    <Image
      key={attempt}
      accessibilityLabel="Zentrovia"
      source={{ uri: `${Config.STATIC_CONTENT_URL}/employer/assets/img/Zentrovia-Logo-Full.png` }}
      resizeMode="contain"
      onError={onError}
      style={styles.logo}
    />
  );
}

const styles = StyleSheet.create({
  logo: { width: 100, height: 100 },
});
