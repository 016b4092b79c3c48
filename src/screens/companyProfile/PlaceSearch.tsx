/*
 * Lets the employer type an address and pick one of the places found. The text goes to the store's
 * searchAddress on every change, and the store answers through foundPlaces and addressHint, which
 * open the list under the field. A tap hands the chosen place to pickPlace.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, TextInput, View } from 'react-native';
import { useStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { CompanyProfileStore } from '@/stores/companyProfile/CompanyProfileStore';
import { Ionicons } from '@/ui/icons/vectorIcons';
import { appFont } from '@/ui/theme/appFont';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { FieldFrame, withoutOutline } from '@/ui/widgets/FieldFrame';
import { Touchable } from '@/ui/widgets/Touchable';

/** The search field for the interview address. Its results cover the map. */
export const PlaceSearch = observer(function PlaceSearch() {
  // The methods are taken off the store and called without it, so they must not rely on being
  // called as store.method(). The field shows addressText, so what is typed stays visible only if
  // the store takes it over.
  const { addressText, searchAddress, foundPlaces, addressHint, pickPlace } = useStore(CompanyProfileStore);
  // The list is open as long as there are places or a hint; with both, the hint comes first.
  // Nothing here closes it after a tap, so the store has to empty both.
  return (
    <View style={styles.search}>
      <FieldFrame style={styles.field}>
        <Ionicons name="search" size={18} color={Colors.primary} />
        <TextInput
          accessibilityLabel={AppStrings.enter_your_office_address}
          placeholder={AppStrings.enter_your_office_address}
          placeholderTextColor={Colors.text}
          returnKeyType="search"
          value={addressText}
          style={[styles.input, withoutOutline]}
          onChangeText={searchAddress}
        />
      </FieldFrame>
      {(foundPlaces.length > 0 || addressHint !== '') && (
        <View style={styles.places}>
          {addressHint !== '' && (
            <AppTextView accessibilityLiveRegion="polite" style={styles.place}>
              {addressHint}
            </AppTextView>
          )}
          {foundPlaces.map((place) => (
            <Touchable key={place.place_id} style={styles.place} onPress={() => void pickPlace(place)}>
              <AppTextView style={styles.placeText}>{place.description}</AppTextView>
            </Touchable>
          ))}
        </View>
      )}
    </View>
  );
});

/**
 * The list is positioned absolutely at 46, which is 2 below the field of 44, and so doesn't push
 * the map down. The zIndex keeps it above the map, which is drawn later and would otherwise cover
 * it.
 */
const styles = StyleSheet.create({
  search: { zIndex: 1 },
  field: { gap: 8, height: 44, paddingHorizontal: 10 },
  input: { flex: 1, minWidth: 0, height: 42, paddingVertical: 0, fontFamily: appFont, color: Colors.text_dark },
  places: {
    position: 'absolute',
    top: 46,
    width: '100%',
    borderRadius: 5,
    backgroundColor: Colors.white,
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.35)',
  },
  place: { justifyContent: 'center', minHeight: 44, paddingHorizontal: 12, paddingVertical: 8 },
  placeText: { fontSize: 13, color: Colors.text_dark },
});
