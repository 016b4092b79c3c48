/*
 * Shows the office photos as a strip of thumbnails that scrolls sideways, with a button before it
 * for adding more. The list and each photo's upload state belong to the store; this code only
 * draws them and passes on taps. A thumbnail reports its deletion to Gallery, which filters out
 * quick repeated taps before it calls the store.
 */
import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { ActivityIndicator, Image, StyleSheet, View } from 'react-native';
import { useStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { ScrollView } from '@/platform/ScrollView';
import { CompanyProfileStore } from '@/stores/companyProfile/CompanyProfileStore';
import type { CompanyMedia } from '@/stores/companyProfile/OfficeGallery';
import { Ionicons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { Skeleton } from '@/ui/widgets/Skeleton';
import { Touchable } from '@/ui/widgets/Touchable';

/**
 * Outer size of a thumbnail and of the add button. The border takes 1 on each side, so the picture
 * inside is 70 - 2 = 68.
 */
const SIZE = 70;
/** Two taps within this time (ms) count as a double tap. */
const DOUBLE_TAP = 400;

/**
 * A photo without an id counts as not saved: it is faded, and shows either a spinner or, once no
 * upload runs, a warning.
 */
interface ThumbnailProps {
  photo: CompanyMedia;
  /**
   * Counts from 0, while labels count from 1: position 0 is read out as "Photo 1".
   */
  position: number;
  onDelete: () => void;
}

const Thumbnail = observer(function Thumbnail({ photo, position, onDelete }: ThumbnailProps) {
  const { id, url, picked, isUploading } = photo;
  // The picked file goes before the url, so a photo chosen on this device can be seen before it
  // has an address on the server.
  const picture = picked?.uri ?? url;
  const name = `Photo ${position + 1}`;
  return (
    <View style={styles.thumbnail}>
      {picture && (
        <Image
          accessibilityLabel={name}
          source={{ uri: picture }}
          resizeMethod="resize"
          style={[styles.picture, !id && styles.unsaved]}
        />
      )}
      {isUploading ? (
        <ActivityIndicator accessibilityLabel={`${name} is uploading`} color={Colors.primary} />
      ) : (
        id === undefined && (
          <View accessible accessibilityLabel={`${name} may not be saved`}>
            <Ionicons name="warning" size={24} color={Colors.error_red} />
          </View>
        )
      )}
      <View style={styles.corner}>
        <Touchable label={`${AppStrings.delete_photo} ${position + 1}`} style={styles.close} onPress={onDelete}>
          <Ionicons name="close" size={14} color={Colors.white} />
        </Touchable>
      </View>
    </View>
  );
});

/** The photos of the office in a row, with a button to add more. */
export const Gallery = observer(function Gallery() {
  const store = useStore(CompanyProfileStore);
  // With -Infinity the time since the last deletion is infinite, so the first tap always passes. A
  // ref is enough, because nothing drawn depends on it.
  const deletedAt = useRef(-Infinity);
  // After a deletion at 1000 ms, a tap at 1300 is dropped (300 < 400) and one at 1400 goes
  // through. Dropped taps don't extend the pause, as they leave deletedAt alone.
  const remove = (photo: CompanyMedia, position: number) => {
    // After a deletion the next photo moves under the finger, and a double tap would delete that one, too.
    if (performance.now() - deletedAt.current < DOUBLE_TAP) return;
    // Set before the store is called, so the pause doesn't depend on how long the deletion takes.
    deletedAt.current = performance.now();
    // The id can be undefined for an unsaved photo; the position is passed along as well and
    // identifies it in the list.
    void store.handleDeleteImage(photo.id, position);
  };
  // Adding is disabled until loading has ended. The thumbnails use their position as key, since a
  // photo may have no id yet; they keep no state of their own that could stay behind when the
  // photos move up.
  return (
    <View style={styles.row}>
      <Touchable
        label={AppStrings.add_photos}
        disabled={store.skeletonLoad}
        style={styles.add}
        onPress={() => void store.addPhotos()}
      >
        <Ionicons name="add" size={30} color={Colors.primary} />
      </Touchable>
      {store.skeletonLoad ? (
        <View style={styles.placeholders}>
          {[0, 1, 2, 3, 4].map((place) => (
            <Skeleton key={place} width={60} height={60} radius={8} />
          ))}
        </View>
      ) : (
        <ScrollView horizontal contentContainerStyle={styles.strip}>
          {store.gallery.map((photo, position) => (
            <Thumbnail key={position} photo={photo} position={position} onDelete={() => remove(photo, position)} />
          ))}
        </ScrollView>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 10 },
  add: {
    alignItems: 'center',
    justifyContent: 'center',
    width: SIZE,
    height: SIZE,
    borderRadius: 8,
    backgroundColor: Colors.light_grey_bg,
  },
  placeholders: { flex: 1, flexDirection: 'row', gap: 10, overflow: 'hidden' },
  // Room for the delete buttons, which stick out of the photos.
  strip: { gap: 12, paddingTop: 9, paddingRight: 9 },
  thumbnail: {
    alignItems: 'center',
    justifyContent: 'center',
    width: SIZE,
    height: SIZE,
    borderWidth: 1,
    borderColor: Colors.light_grey_bg_2,
    borderRadius: 8,
  },
  picture: { position: 'absolute', width: SIZE - 2, height: SIZE - 2, borderRadius: 7 },
  unsaved: { opacity: 0.4 },
  corner: { position: 'absolute', top: -9, right: -9 },
  close: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 24,
    height: 24,
    borderRadius: 12,
    backgroundColor: Colors.text_dark,
  },
});
