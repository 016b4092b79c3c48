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
/** In a browser a press on the magnifier takes the focus away before it counts: until then it must not be a cross. */
const PRESS = 300;

/** Searches on the keyboard's key or on the magnifier. A cross clears what has been searched for. */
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
            onBlur={() => setTimeout(() => setIsFocused(false), PRESS)}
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
