import { registerRootComponent } from 'expo';

import { Root } from '@/app/Root';
import { onBackgroundPush } from '@/platform/push/push';

registerRootComponent(Root);

// For a message that comes while the app is closed, Android runs this file alone, without any screen.
onBackgroundPush(({ messageId }) => console.log('Message handled in the background!', messageId));
