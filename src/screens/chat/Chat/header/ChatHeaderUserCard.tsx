/*
 * Renders the other member of the conversation as a name card with a rating, missing numbers
 * counting as 0, and opens that user's public profile when the id is pressed.
 */
import { StyleSheet } from 'react-native';

import { UserNameCard } from '@/components/DesignKit';
import { NavigationServices } from '@/utils/NavigationServices';

import { useChatInitialize } from '../ChatContext';

export function ChatHeaderUserCard() {
  // Without opponentInfo the empty object leaves id undefined, so nothing is drawn.
  const { id, avatar, fullname, rating, numberOfRating } = useChatInitialize().opponentInfo ?? {};
  if (!id) {
    return null;
  }
  return (
    <UserNameCard
      avatar={avatar}
      name={fullname}
      subContent={{ rating: rating ?? 0, numberOfRate: numberOfRating ?? 0 }}
      containerStyle={styles.card}
      onIdPress={() => NavigationServices.navigate('PublicProfile', { userId: id })}
    />
  );
}

const styles = StyleSheet.create({ card: { maxWidth: '100%' } });
