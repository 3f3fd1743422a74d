import { registerRootComponent } from 'expo';

import { Root } from '@/app/Root';
import { onBackgroundPush } from '@/platform/push/push';

registerRootComponent(Root);

// When a push message arrives while the app is closed, Android runs this file headless.
onBackgroundPush(({ messageId }) => console.log('Message handled in the background!', messageId));
