import {
  createNavigationContainerRef,
  DefaultTheme,
  NavigationContainer,
  type ParamListBase,
} from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { LogBox } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { runAfterInteractions, startInteraction } from '@/platform/interactions/interactions';
import { ProfileRequestAction, ProfileStatusRequestAction } from '@/state/MyProfile/actions';
import { sessionIdSelector } from '@/state/selectors';
import { AppColors } from '@/theme/colors';
import { setCurrentScreen } from '@/utils/analytics';
import { versionChecker } from '@/utils/functional/versions';
import { NavigationServices } from '@/utils/NavigationServices';

import { InAppNotification } from '../InAppNotification/InAppNotification';
import { useDeferredChunkPrefetch } from '../useDeferredChunkPrefetch';
import { useLaunchTasks } from '../useLaunchTasks';
import { useOpenedPushes } from '../useOpenedPushes';

import { AppStack } from './AppStack';
import { AuthStack } from './AuthStack';
import { MainStack } from './MainStack';
import { useNavigationCommands } from './navigationCommands';

// Screens pass result callbacks as route params.
LogBox.ignoreLogs(['Non-serializable values were found in the navigation state']);

const LAUNCH_TIMEOUT_MS = 1000;

const container = createNavigationContainerRef<ParamListBase>();

const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: AppColors.white } };
const documentTitle = { formatter: () => 'Morvani' };

/** Chooses the root stack: the app, sign-in, or the forced update. */
export function NavigationRoot() {
  const sessionId = useSelector(sessionIdSelector.selector, sessionIdSelector.equalityFn);
  const signedIn = !!sessionId?.trim();
  const isOutdated = useVersionCheck(signedIn ? sessionId : undefined);
  // Defers work that the first screen doesn't need until it has rendered.
  const [endLaunch] = useState(() => startInteraction(LAUNCH_TIMEOUT_MS));
  useEffect(() => endLaunch, [endLaunch]);
  const reportScreen = useScreenViews();
  useNavigationCommands(container);
  useUserData(signedIn ? sessionId : undefined);
  useOpenedPushes(signedIn);
  useLaunchTasks();
  useDeferredChunkPrefetch(signedIn);

  const Stack = isOutdated ? ForceUpdateStack : signedIn ? MainStack : AuthStack;
  return (
    <>
      <NavigationContainer
        ref={container}
        theme={theme}
        documentTitle={documentTitle}
        // Links and payloads may name a tab, or a screen that this version doesn't have.
        navigationInChildEnabled
        onUnhandledAction={ignore}
        onReady={() => {
          reportScreen();
          NavigationServices.setContainer(container);
          requestAnimationFrame(() => setTimeout(endLaunch));
        }}
        onStateChange={reportScreen}
      >
        <Stack />
      </NavigationContainer>
      {signedIn && !isOutdated && <InAppNotification />}
    </>
  );
}

const ForceUpdateStack = () => <AppStack navigator="forceUpdate" />;

const ignore = () => undefined;

/** Whether this version needs a forced update. Checked for each new session; stays true until the app restarts. */
function useVersionCheck(sessionId?: string): boolean {
  const [isOutdated, setOutdated] = useState(false);

  useEffect(() => {
    if (sessionId) {
      return runAfterInteractions(() => {
        versionChecker().then(result => result === 'needed_update' && setOutdated(true), ignore);
      });
    }
  }, [sessionId]);
  return isOutdated;
}

/** Reports every screen view except the first to analytics. */
function useScreenViews(): () => void {
  const last = useRef<string>(undefined);

  return () => {
    const name = container.getCurrentRoute()?.name;
    if (name && name !== last.current) {
      if (last.current) {
        setCurrentScreen(name, name);
      }
      last.current = name;
    }
  };
}

/** Loads the profile for each new session, since a guest can sign in without signing out first. */
function useUserData(sessionId?: string): void {
  const dispatch = useDispatch();

  useEffect(() => {
    if (sessionId) {
      return runAfterInteractions(() => {
        dispatch(ProfileRequestAction());
        dispatch(ProfileStatusRequestAction());
      });
    }
  }, [sessionId, dispatch]);
}
