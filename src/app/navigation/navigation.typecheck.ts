// Never runs: `tsc` fails here as soon as one of these mistakes compiles.
import { useNavigation } from '@react-navigation/native';

import { useAppEvent } from '@/hooks/navigation/useAppEvent';
import { useParams } from '@/hooks/navigation/useParams';
import { useStackNavigation } from '@/hooks/navigation/useStackNavigation';
import { emitter, wrapEmit } from '@/utils/emitter';
import { NavigationServices } from '@/utils/NavigationServices';

export function useRouteMistakes() {
  // @ts-expect-error unknown route
  NavigationServices.navigate('Chats');
  // @ts-expect-error missing parameters
  NavigationServices.push('Chat');
  // @ts-expect-error another route's parameters
  NavigationServices.replace('Chat', { productId: 1 });
  // @ts-expect-error misspelt optional parameter
  NavigationServices.navigate('SearchResults', { keySearch: 'sofa', categoryID: 1 });
  // @ts-expect-error the route takes no parameters
  NavigationServices.navigate('FAQs', { id: 1 });
  // @ts-expect-error unknown route
  useNavigation().navigate('Chats');
  // @ts-expect-error wrong parameter type
  useStackNavigation().push('Chat', { inboxId: true });
  // @ts-expect-error unknown parameter
  return useParams<'Chat'>().productId;
}

export function useEventMistakes(conversationId: number) {
  // @ts-expect-error unknown event
  emitter.emit('THREAD_CREATED');
  // @ts-expect-error missing payload
  emitter.emit('REFRESH_DROP_PRICE_LIST');
  // @ts-expect-error the event has no payload
  emitter.emit('THREAD_CREATE', 1);
  // @ts-expect-error the event has no channels
  wrapEmit('THREAD_CREATE', { suffix: '1', message: { status: 'SENT' } });
  // @ts-expect-error wrong payload type
  useAppEvent('REFRESH_DROP_PRICE_LIST', (price: string) => price);
  // @ts-expect-error unknown field in a channel's payload
  useAppEvent(`RECEIVE_SOCKET_MESSAGE${conversationId}`, ({ message }) => message.state);
}
