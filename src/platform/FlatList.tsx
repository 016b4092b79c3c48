import { FlatList as NativeFlatList, type FlatListProps } from 'react-native';

/** A list in which a tap counts while a field has the focus, as in our `ScrollView`. */
export const FlatList = <Item,>(props: FlatListProps<Item>) => (
  <NativeFlatList keyboardShouldPersistTaps="handled" {...props} />
);
