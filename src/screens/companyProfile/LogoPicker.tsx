/*
 * Shows the company's logo in a circle with a camera button beside it. Avatar chooses between a
 * picked file, the saved logo and the company's initials, depending on the store. Both ways of
 * picking end in the store's handleImageUpload, and the new profilePicBlob then makes Avatar draw
 * itself again.
 */
import { observer } from 'mobx-react-lite';
import { ActivityIndicator, Image, StyleSheet, View } from 'react-native';
import { useStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { CompanyProfileStore } from '@/stores/companyProfile/CompanyProfileStore';
import { MaterialCommunityIcons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Initials } from '@/ui/widgets/Initials';
import { Touchable } from '@/ui/widgets/Touchable';

/**
 * Diameter of the circle, also used for the placeholder of the card that holds the logo.
 */
export const LOGO_SIZE = 70;

/**
 * The order of the cases matters: edit mode or a picked file wins over the saved logo, and the
 * initials come last.
 */
const Avatar = observer(function Avatar() {
  const store = useStore(CompanyProfileStore);
  const { editBasicProfile, profilePicBlob, profilePic, companyName, isLogoUploading } = store;
  // Called without an argument here, whereas the camera button passes true.
  const pick = () => void store.handleImageUpload();

  // A picked file keeps this view even outside edit mode. It is drawn blurred under a dark veil,
  // so that the white "+" or spinner stands out; without a file the "+" is dark.
  if (editBasicProfile || profilePicBlob) {
    return (
      <Touchable
        label={AppStrings.choose_logo}
        style={[styles.logo, editBasicProfile ? styles.edited : styles.new]}
        onPress={pick}
      >
        {profilePicBlob && (
          <>
            <Image source={{ uri: profilePicBlob.uri }} blurRadius={1} style={styles.picture} />
            <View style={[styles.picture, styles.veil]} />
          </>
        )}
        {isLogoUploading ? (
          <ActivityIndicator accessibilityLabel="Uploading" color={Colors.white} />
        ) : (
          <AppTextView style={[styles.plus, !profilePicBlob && styles.darkPlus]}>+</AppTextView>
        )}
      </Touchable>
    );
  }
  // The saved logo is a plain picture that doesn't react to taps. Outside edit mode the camera
  // button is the way to replace it.
  if (profilePic) return <Image accessibilityLabel="Logo" source={{ uri: profilePic }} style={styles.logo} />;
  return (
    <Touchable label={AppStrings.choose_logo} style={[styles.logo, styles.letters]} onPress={pick}>
      <Initials name={companyName} width={LOGO_SIZE} />
    </Touchable>
  );
});

/** The company's logo, with buttons to replace it. */
export const LogoPicker = () => {
  // No observer is needed here: nothing is read from the store while drawing, only a method is
  // called on a tap.
  const store = useStore(CompanyProfileStore);
  return (
    <View style={styles.row}>
      <Avatar />
      <View style={styles.camera}>
        <Touchable
          label={AppStrings.upload_logo}
          style={styles.cameraButton}
          onPress={() => void store.handleImageUpload(true)}
        >
          <MaterialCommunityIcons name="camera" size={18} color={Colors.primary} />
        </Touchable>
      </View>
    </View>
  );
};

/**
 * The camera button is 36 wide and reaches 38 past the row's right edge, so it starts 2 beside the
 * circle. The row must not clip its content; the circle does, which makes the square pictures
 * round.
 */
const styles = StyleSheet.create({
  row: { alignSelf: 'center', width: LOGO_SIZE, height: LOGO_SIZE },
  logo: {
    alignItems: 'center',
    justifyContent: 'center',
    width: LOGO_SIZE,
    height: LOGO_SIZE,
    borderRadius: LOGO_SIZE / 2,
    overflow: 'hidden',
  },
  edited: { backgroundColor: Colors.light_grey_bg_2 },
  new: { backgroundColor: Colors.primary },
  letters: { borderWidth: 1, borderColor: Colors.primary, backgroundColor: Colors.white },
  picture: { position: 'absolute', width: LOGO_SIZE, height: LOGO_SIZE },
  veil: { backgroundColor: 'rgba(0, 0, 0, 0.4)' },
  plus: { fontSize: 30, fontWeight: 'bold', color: Colors.white },
  darkPlus: { color: Colors.text },
  camera: { position: 'absolute', right: -38, bottom: -4 },
  cameraButton: { alignItems: 'center', justifyContent: 'center', width: 36, height: 36 },
});
