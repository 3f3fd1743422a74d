/*
 * Works out the viewer's point afresh on each request from stored threads, comments and reports,
 * so there is no running total to keep up to date.
 */
import { getTolvoKrama } from '@/services/reward/rewardApis';

import type { Routes } from '../../core/backend';
import { ok } from '../../core/responses';
import { route } from '../../core/route';

import { scoreOf } from './threads';

/**
 * For example, 2 threads, 3 comments, 1 report and an approval of 4 make 10 + 3 - 5 + 4 = 12.
 */
const POINTS = { thread: 5, comment: 1, report: -5 };

/** Contributions and others' approval raise the point, down votes and reports lower it. */
export const karmaRoutes: Routes = (app, { db }) => {
  route(app, getTolvoKrama, ({ me }) => {
    const isOwn = ({ authorId }: { authorId: number }) => authorId === me.id;
    const threads = db.threads.filter(isOwn);
    const comments = db.threadComments.filter(comment => isOwn(comment) && !comment.isDeleted);
    const approval = [...threads, ...comments].reduce((sum, each) => sum + each.likedBy.length + scoreOf(each), 0);
    // Reports are matched against the lists above, so those on a deleted comment no longer cost
    // anything.
    const reports = db.communityReports.filter(
      ({ about, id }) =>
        (about === 'thread' && threads.some(thread => thread.id === id)) ||
        (about === 'comment' && comments.some(comment => comment.id === id)),
    );
    const point =
      threads.length * POINTS.thread + comments.length * POINTS.comment + reports.length * POINTS.report + approval;
    return ok({ point });
  });
};
