import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Keyboard, StyleSheet, TextInput, View } from 'react-native';
import { AppStrings } from '@/core/strings/AppStrings';
import { Feather, MaterialCommunityIcons } from '@/ui/icons/vectorIcons';
import { appFont } from '@/ui/theme/appFont';
import { Colors } from '@/ui/theme/Colors';
import { column } from '@/ui/theme/column';
import { FieldFrame, withoutOutline } from '@/ui/widgets/FieldFrame';
import { Touchable } from '@/ui/widgets/Touchable';
import { useDatabase } from './DatabaseContext';

const PLACEHOLDER = 'Search here...';
/**
 * Delay (ms) before the magnifier turns into a cross after the field has lost the focus. In a browser, pressing the
 * magnifier first takes the focus from the field: without the delay, the press would hit the cross.
 */
const BLUR_DELAY = 300;

/** The search box. The keyboard's search key or the magnifier starts a search, and the cross clears it. */
export const DatabaseSearch = observer(function DatabaseSearch() {
  const store = useDatabase();
  const [isFocused, setIsFocused] = useState(false);
  const { searchText } = store;
  const search = () => {
    Keyboard.dismiss();
    void store.onPressSearch(searchText);
  };
  const clear = () => {
    store.setSearchText(null);
    void store.onPressSearch(null);
  };
  return (
    <View style={styles.area}>
      <View style={[column, styles.row]}>
        <FieldFrame>
          <TextInput
            accessibilityLabel="Search candidates"
            placeholder={PLACEHOLDER}
            placeholderTextColor={Colors.textLight}
            returnKeyType="search"
            value={searchText ?? ''}
            style={styles.input}
            onChangeText={store.setSearchText}
            onSubmitEditing={search}
            onFocus={() => setIsFocused(true)}
            onBlur={() => setTimeout(() => setIsFocused(false), BLUR_DELAY)}
          />
          {searchText && !isFocused ? (
            <Touchable label={AppStrings.clear_search} style={styles.icon} onPress={clear}>
              <MaterialCommunityIcons name="close" size={20} color={Colors.searchIcon} />
            </Touchable>
          ) : (
            <Touchable label={AppStrings.search} style={styles.icon} onPress={search}>
              <Feather name="search" size={20} color={Colors.searchIcon} />
            </Touchable>
          )}
        </FieldFrame>
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  area: { backgroundColor: Colors.white },
  row: { paddingHorizontal: '5%', paddingVertical: 8 },
  input: {
    ...withoutOutline,
    flex: 1,
    minWidth: 0,
    height: 44,
    paddingHorizontal: 12,
    fontFamily: appFont,
    fontSize: 14,
    color: Colors.text_black,
  },
  icon: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44 },
});
