import type { ImageRequireSource } from 'react-native';

const images = {
  logo: require('./duskleaf/images/logo.png'),
  onboard_location: require('./duskleaf/images/onboard_location.png'),
  hands_point: require('./duskleaf/images/hands_point.png'),
  need_verify: require('./duskleaf/images/need_verify.png'),
  location_ios: require('./duskleaf/images/location_ios.png'),
  location_android: require('./duskleaf/images/location_android.png'),
  invite_friend: require('./duskleaf/images/invite_friend.png'),
  hand_locale: require('./duskleaf/images/hand_locale.png'),
  morvani_converting: require('./duskleaf/images/morvani-converting.png'),
  group_empty_share: require('./duskleaf/images/group_empty_share.png'),
  empty_group: require('./duskleaf/images/empty_group.png'),
  emptyComment: require('./duskleaf/images/emptyComment.png'),
  box_empty: require('./duskleaf/images/box_empty.png'),
  win_bidding: require('./duskleaf/images/win_bidding.png'),
  not_win_bidding_bg: require('./duskleaf/images/not_win_bidding_bg.png'),
  as_cover_tag: require('./duskleaf/images/as_cover_tag.png'),
  buyer_empty: require('./duskleaf/images/buyer_empty.png'),
  audio_shoud_know: require('./duskleaf/images/audio_shoud_know.png'),
  audio_shoud_know_2: require('./duskleaf/images/audio_shoud_know_2.png'),
  force_update: require('./duskleaf/images/force_update.png'),
  onboarding_nopost: require('./duskleaf/images/onboarding_nopost.png'),
};

/** The illustrations of the design kit and the logo. */
export const ImagesPNG: Readonly<Record<keyof typeof images, ImageRequireSource>> = images;
