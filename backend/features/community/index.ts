/*
 * Assembles the community feature from its sample data and its route groups. The samples build on
 * one another: people and the official account go into the groups, and those into the threads,
 * from which the saved ones are drawn.
 */
import type { Feature } from '../../core/backend';
import { seededRandom } from '../../core/random';
import { neighbours } from '../accounts/samples';

import { commentRoutes } from './commentRoutes';
import { groupMemberRoutes } from './groupMemberRoutes';
import { groupRoutes } from './groupRoutes';
import { karmaRoutes } from './karmaRoutes';
import { reportRoutes } from './reportRoutes';
import { sampleSaves, sampleThreads } from './samples';
import { sampleGroups } from './samples/groups';
import { officialAccount } from './samples/official';
import { threadReactionRoutes } from './threadReactionRoutes';
import { threadRoutes } from './threadRoutes';
import { threadWritingRoutes } from './threadWritingRoutes';

export const communityFeature: Feature = {
  samples: (db, now) => {
    const people = neighbours(db);
    const official = officialAccount(db);
    // Each sampler has a generator of its own, so drawing more numbers in one doesn't shift the
    // results of the others.
    const groups = sampleGroups(now, people, official, seededRandom(1696159667));
    // The new groups aren't in db yet, so they are passed along in a copy for the threads to refer
    // to.
    const { threads, threadComments } = sampleThreads({ ...db, groups }, now, official, seededRandom(3192866895));
    return {
      people: [...db.people, official],
      groups,
      groupInvitations: [],
      threads,
      threadComments,
      savedThreads: sampleSaves(threads, people, seededRandom(2871036412)),
      anonymousBlocks: [],
      communityReports: [],
    };
  },
  routes: [
    threadRoutes,
    threadWritingRoutes,
    threadReactionRoutes,
    commentRoutes,
    groupRoutes,
    groupMemberRoutes,
    reportRoutes,
    karmaRoutes,
  ],
};
