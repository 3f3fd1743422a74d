/*
 * Builds the signed-in stack from the screens that the current gate allows. An open gate offers
 * the tabs and everything that can lie over them, the other named gates offer their own small
 * sets, and any remaining value shows a blank screen. Nothing navigates between these stages: when
 * the gate changes, the navigator drops routes whose names are no longer defined and falls back to
 * the first screen of the new set.
 */
import { createNativeStackNavigator, type NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';

import { useIsTouring } from '@/components/tour/TourGuide';
import { AddingLocale } from '@/screens/locale/AddingLocale/AddingLocale';
import { InitializingStack } from '@/screens/locale/InitializingStack/InitializingStack';
import { LocaleManagement } from '@/screens/locale/LocaleManagement/LocaleManagement';
import { OnboardLocaleStack } from '@/screens/locale/OnboardLocaleStack/OnboardLocaleStack';
import { Maintaining } from '@/screens/shell/Maintaining/Maintaining';
import { MorvaniUsersConverting } from '@/screens/signIn/MorvaniUsersConverting/MorvaniUsersConverting';

import { Blank } from './Blank';
import { PhoneConvertingFlow, SocialConvertingFlow } from './convertingFlows';
import { InAppAuthStack } from './InAppAuthStack';
import { MainTabbar } from './MainTabbar/MainTabbar';
import { ScreenRegistry } from './screenRegistry';
import { signInScreens } from './signInScreens';
import { transitionListeners } from './transitions';
import { useMainStackGate } from './useMainStackGate';

const Stack = createNativeStackNavigator();

/** Screens of the registry that other navigators hold. */
const elsewhere = ['ProductsOfUsersFollowed', 'UpdateApp'];

/** What lies over the tabs, by route name. */
const screens: [name: string, getComponent: () => ComponentType<any>][] = [
  ...Object.entries(ScreenRegistry).filter(([name]) => !elsewhere.includes(name)),
  ['ForgotPasswordCreatePassword', signInScreens.ForgotPasswordCreatePassword],
  ['InAppAuthStack', () => InAppAuthStack],
  ['LocaleManagement', () => LocaleManagement],
  ['Maintaining', () => Maintaining],
];

/** All that an account of an old kind may do. */
const convertingScreens: typeof screens = [
  ['MorvaniUsersConverting', () => MorvaniUsersConverting],
  ['SocialConvertingFlow', () => SocialConvertingFlow],
  ['PhoneConvertingFlow', () => PhoneConvertingFlow],
  ['FAQs', ScreenRegistry.FAQs],
];

/** The screens that come in another way than from the side. */
const presentations: Record<string, NativeStackNavigationOptions> = {
  InAppPromotion: { animation: 'slide_from_bottom' },
};

/**
 * The key is needed because the screens are rendered from arrays. A name without an entry in
 * presentations gets undefined options and so the navigator's defaults: InAppPromotion slides up
 * from the bottom, FAQs comes in as usual.
 */
const toScreen = ([name, getComponent]: (typeof screens)[number]) => (
  <Stack.Screen key={name} name={name} getComponent={getComponent} options={presentations[name]} />
);

/**
 * Declared outside the component, so that every render hands the navigator the same functions.
 */
const getAddingLocale = () => AddingLocale;
const getOnboardLocaleStack = () => OnboardLocaleStack;
const getInitializingStack = () => InitializingStack;

/** The app of a signed-in user; the tabs open once he has a district. */
export function MainStack() {
  // The callback comes from the same hook as the gate. InitializingStack receives it as a route
  // param, so a location chosen there goes back to the hook, which can then open the gate.
  const { gate, onSelectLocation } = useMainStackGate();
  const isTouring = useIsTouring();

  // During a tour pointerEvents 'none' on this wrapper keeps touches from every screen inside it,
  // so the user can't navigate away underneath the tour.
  return (
    <View style={[styles.stack, isTouring && styles.untouchable]}>
      <Stack.Navigator screenOptions={{ headerShown: false }} screenListeners={transitionListeners}>
        {gate === 'OPEN' ? (
          <>
            <Stack.Screen name="MainTabbar" component={MainTabbar} />
            {screens.map(toScreen)}
            <Stack.Screen name="AddingLocale" getComponent={getAddingLocale} initialParams={{ flow: 'AppFlow' }} />
          </>
        ) : gate === 'CONVERTING' ? (
          convertingScreens.map(toScreen)
        ) : gate === 'ONBOARDING' ? (
          <Stack.Screen name="OnboardLocaleStack" getComponent={getOnboardLocaleStack} />
        ) : gate === 'DETECTING' ? (
          <Stack.Screen
            name="InitializingStack"
            getComponent={getInitializingStack}
            initialParams={{ onSelectLocation }}
          />
        ) : (
          <Stack.Screen name="Blank" component={Blank} />
        )}
      </Stack.Navigator>
    </View>
  );
}

const styles = StyleSheet.create({
  stack: { flex: 1 },
  untouchable: { pointerEvents: 'none' },
});
