import { Image, StyleSheet } from 'react-native';
import { Config } from '@/settings';

export const ZentroviaLogo = () => (
  <Image
    accessibilityLabel="Zentrovia"
    source={{ uri: `${Config.STATIC_CONTENT_URL}/employer/assets/img/Zentrovia-Logo-Full.png` }}
    resizeMode="contain"
    style={styles.logo}
  />
);

const styles = StyleSheet.create({
  logo: { width: 100, height: 100 },
});
