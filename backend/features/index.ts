import type { Feature } from '../core/backend';
import { deskFeature } from '../desk';

import { accountsFeature } from './accounts';
import { animationsFeature } from './animations';
import { biddingFeature } from './bidding';
import { blocksFeature } from './blocks';
import { buyingRequestsFeature } from './buyingRequests';
import { chatFeature } from './chat';
import { chatCardsFeature } from './chat/cards';
import { commentsFeature } from './comments';
import { communityFeature } from './community';
import { contentFeature } from './content';
import { devicesFeature } from './devices';
import { feedFeature } from './feed';
import { feedbackFeature } from './feedback';
import { followFeature } from './follow';
import { greetingsFeature } from './greetings';
import { invitationsFeature } from './invitations';
import { keywordsFeature } from './keywords';
import { linksFeature } from './links';
import { listensFeature } from './listens';
import { listingsFeature } from './listings';
import { localeFeature } from './locale';
import { notificationsFeature } from './notifications';
import { offersFeature } from './offers';
import { ordersFeature } from './orders';
import { picturesFeature } from './pictures';
import { postingFeature } from './posting';
import { productsFeature } from './products';
import { profileFeature } from './profile';
import { promotionsFeature } from './promotions';
import { ratingsFeature } from './ratings';
import { reportsFeature } from './reports';
import { salesFeature } from './sales';
import { searchFeature } from './search';
import { socialFeature } from './social';
import { uploadsFeature } from './uploads';
import { verificationFeature } from './verification';

/** Order matters: list a feature after those whose records its sample data reads. */
export const features: Feature[] = [
  localeFeature,
  accountsFeature,
  socialFeature,
  profileFeature,
  devicesFeature,
  verificationFeature,
  productsFeature,
  postingFeature,
  listingsFeature,
  buyingRequestsFeature,
  biddingFeature,
  offersFeature,
  followFeature,
  invitationsFeature,
  feedbackFeature,
  blocksFeature,
  commentsFeature,
  reportsFeature,
  ratingsFeature,
  communityFeature,
  feedFeature,
  searchFeature,
  ordersFeature,
  chatFeature,
  chatCardsFeature,
  salesFeature,
  keywordsFeature,
  notificationsFeature,
  promotionsFeature,
  contentFeature,
  greetingsFeature,
  uploadsFeature,
  listensFeature,
  picturesFeature,
  animationsFeature,
  linksFeature,
  deskFeature,
];
