/*
 * Lays out a page with a cropped picture on top, a back arrow, a title, a question around a phone
 * number, the caller's fields and one button. It keeps no state of its own: the arrow and the back
 * key both lead to onBack and the button leads to onButtonPress, so the caller decides what
 * happens next. The store is only passed on to BaseViewNew.
 */
import { type ReactNode, useEffect } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, useWindowDimensions, View } from 'react-native';
import { AppStrings } from '@/core/strings/AppStrings';
import { onBackKey } from '@/platform/backKey';
import type { PhoneSignInStore } from '@/stores/signIn/PhoneSignInStore';
import { BaseViewNew } from '@/ui/frames/BaseViewNew';
import { FontAwesome5 } from '@/ui/icons/vectorIcons';
import { AppButton } from '@/ui/widgets/AppButton';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { PageScroll } from '@/ui/widgets/PageScroll';
import { Touchable } from '@/ui/widgets/Touchable';
import { ImageResizer } from './ImageResizer';

interface PhoneSignInPageProps {
  storeObject: PhoneSignInStore;
  picture: ImageSourcePropType;
  title: string;
  /** The sentence below the title, with the phone number in the middle. */
  question: [before: string, phoneNumber: string, after?: string];
  buttonTitle: string;
  onButtonPress: () => void;
  /** Called by the arrow and by the back key. */
  onBack: () => void;
  children: ReactNode;
}

/** Layout of the screens for password and code, which sign in with a given phone number. */
export function PhoneSignInPage({
  storeObject,
  picture,
  title,
  question: [before, phoneNumber, after],
  buttonTitle,
  onButtonPress,
  onBack,
  children,
}: PhoneSignInPageProps) {
  // Comes from a hook, so the page renders again when the window changes size. The picture's frame
  // takes 35% of this height, for example 280 in a window of 800, and cuts off the part of the
  // picture that is taller.
  const { height } = useWindowDimensions();
  // Created on each render, since the keyboard or turning the phone changes the window's size.
  const pictureHeight = new ImageResizer().getHeight(820);

  // Returns the result of onBackKey to React, which runs it as the cleanup on unmount and before
  // the effect runs again. An onBack that is a new function on each render makes the page register
  // the key again each time.
  useEffect(
    () =>
      onBackKey(() => {
        onBack();
        // By React Native's convention for back handlers, true means that the press is handled and
        // goes no further.
        return true;
      }),
    [onBack],
  );

  // The number stands on its own line below `before`. The space in front of `after` belongs to the
  // same expression, so both disappear when `after` is missing.
  return (
    <BaseViewNew showHeader={false} isLogOutVisible={false} storeObject={storeObject}>
      <PageScroll contentContainerStyle={styles.page}>
        <View style={{ height: 0.35 * height, overflow: 'hidden' }}>
          <Image source={picture} resizeMode="cover" style={{ width: '100%', height: pictureHeight }} />
        </View>
        <Touchable label={AppStrings.back} style={styles.back} onPress={onBack}>
          <FontAwesome5 name="chevron-left" size={20} color="black" />
        </Touchable>
        <AppTextView isPageTitle style={styles.title}>
          {title}
        </AppTextView>
        <AppTextView style={styles.question}>
          {before}
          {'\n'}
          <AppTextView style={styles.phoneNumber}>{phoneNumber}</AppTextView>
          {after && ` ${after}`}
        </AppTextView>
        {children}
        <AppButton
          title={buttonTitle}
          side="stretch"
          width="100%"
          marginTop={0}
          marginRight={26}
          viewStyle={styles.button}
          onPress={onButtonPress}
        />
      </PageScroll>
    </BaseViewNew>
  );
}

/**
 * The arrow is positioned absolutely, so it lies over the picture without pushing the title down.
 * It is rendered after the picture and is therefore drawn on top of it.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  back: { position: 'absolute', top: 8, left: 8, padding: 12 },
  title: { fontSize: 20, fontWeight: 'bold', textAlign: 'center', color: 'black' },
  question: { marginTop: 8, marginHorizontal: 26, fontSize: 14, textAlign: 'center' },
  phoneNumber: { fontWeight: 'bold', color: 'black' },
  button: { marginTop: 'auto', marginLeft: 26, marginBottom: 16, paddingTop: 24 },
});
