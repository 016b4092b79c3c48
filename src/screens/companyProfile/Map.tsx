/*
 * Shows the interview address on a map under a search field, or a placeholder while the profile
 * loads. Searching and dropping the pin both go through the store, whose region and marker
 * position then move the map.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from '@/core/stores/useStore';
import { MapView } from '@/platform/MapView';
import { CompanyProfileStore } from '@/stores/companyProfile/CompanyProfileStore';
import { Skeleton } from '@/ui/widgets/Skeleton';
import { PlaceSearch } from './PlaceSearch';

const HEIGHT = 230;

/**
 * A component of its own, so that its effect runs when the profile has loaded and not while the
 * placeholder is shown.
 */
const LoadedMap = observer(function LoadedMap() {
  const store = useStore(CompanyProfileStore);
  // The void makes the effect return undefined; React would take any other result for a cleanup
  // function.
  useEffect(() => void store.findEmployer(), [store]);
  return (
    <>
      <PlaceSearch />
      <View style={styles.map}>
        <MapView
          area={store.region}
          marker={{ latitude: store.markerLat, longitude: store.markerLng }}
          title="Map with the interview address"
          onMarkerDrop={store.dropMarker}
        />
      </View>
    </>
  );
});

/** The map with the interview address. The employer searches for a place or drags the pin, and it is saved at once. */
export const Map = observer(function Map() {
  // Within this file and wherever it is imported, the name Map hides JavaScript's built-in Map.
  const { skeletonLoad } = useStore(CompanyProfileStore);
  return skeletonLoad ? <Skeleton width="100%" height={HEIGHT} /> : <LoadedMap />;
});

const styles = StyleSheet.create({ map: { height: HEIGHT, borderRadius: 6, overflow: 'hidden' } });
