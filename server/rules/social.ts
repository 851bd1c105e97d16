/*
 * Holds the rules for the social feed, the gallery, comments, and the likes and poll votes on
 * them. Create hooks check that the target still exists or accepts the entry, created and liked
 * hooks notify the author concerned, and removed hooks clear the rows that hang on a deleted post
 * or photo. Likes share one set of rules, which here receives only the columns and callbacks that
 * differ.
 */
import {boothOf} from '../domain/booths';
import {commentRules, removeComments} from '../domain/comments';
import {isCommentOpen} from '../domain/communities';
import {notify} from '../domain/notify';
import {notPinned, socialPost} from '../domain/posts';
import {type Call} from '../http/Call';
import {Refusal} from '../http/Refusal';
import {type Row} from '../tables/schema';
import {type AllRules} from '../tables/TableRules';
import {timeText} from '../times';
import {likeRules} from './likes';

/** Posts in the name of the host or of a company are for those who stand for it. */
function checkBehalf(call: Call, post: Partial<Row<'socialfeed'>>): void {
  // A post that leaves onbehalf out counts as 'none' and needs no booth.
  const {onbehalf = 'none', idbehalf} = post;
  if (onbehalf === 'none' || onbehalf === '' || call.isAdmin) return;
  const booth = boothOf(call.caller);
  // Type and id must both match. A caller without a booth fails on the type already, since
  // undefined equals no onbehalf.
  if (booth?.type !== onbehalf || booth.id !== idbehalf) call.refuse();
}

function isLikedCommentOpen(call: Call, like: Partial<Row<'commentlikes'>>): boolean {
  const comment = call.db.communitypostcomment.get(like.communitypost_commentid);
  // Only community comments can be closed. A like on another kind of comment finds nothing here
  // and passes.
  return !comment || isCommentOpen(call, comment);
}

/** Whoever wrote the comment that is liked, with what the comment belongs to. */
function tellAuthorOfComment(call: Call, like: Row<'commentlikes'>): void {
  // The like has a column for each kind of comment, and an empty one finds no row, so normally
  // just one of the three lookups leads to a notification.
  const {db} = call;
  const social = db.socialfeedcomments.get(like.socialfeed_commentid);
  if (social) {
    notify(call, social.commentbyid, {
      type: 'socialcommentlike',
      associatedid: social.socialfeedcommentid,
      parentassociatedid: social.socialfeedid,
    });
  }
  const community = db.communitypostcomment.get(like.communitypost_commentid);
  if (community) {
    notify(call, community.commentedby, {
      type: 'communitycommentlike',
      associatedid: community.communitypostidfk ? community.communitypostcommentid : community.communitycategoryidfk,
      parentassociatedid: community.communitypostidfk,
      communitycategoryid: community.communitycategoryidfk,
    });
  }
  const common = db.comments.get(like.common_commentid);
  if (common) {
    notify(call, common.commentbyid, {
      type: common.galleryid ? 'gallerycommentlike' : 'sessioncommentlike',
      associatedid: common.commentid,
      parentassociatedid: common.galleryid ?? common.sessionid,
      apptabid: db.gallery.get(common.galleryid)?.apptabid ?? null,
    });
  }
}

export const socialRules: AllRules = {
  socialfeed: {
    owner: 'postedbyid',
    mayManage: call => call.hasRight('moderate_social'),
    shown: (call, post) => socialPost(call, post),
    quiet: ['pinorder'],
    // The order of the spread matters: source, onbehalf and type are defaults that the sent values
    // may replace, while pinorder and feeddate come afterwards and can't be set by the client.
    create(call, values) {
      checkBehalf(call, values);
      return {
        source: 'morvella',
        onbehalf: 'none',
        type: 'social',
        ...values,
        pinorder: notPinned,
        feeddate: timeText(),
      };
    },
    change(call, post, changes) {
      // The check runs on the post as it would be after the change. If only idbehalf is sent, it
      // is judged together with the stored onbehalf, so a post can't be moved to another company
      // in two steps.
      checkBehalf(call, {...post, ...changes});
      const {pinorder: _pin, source: _source, ...allowed} = changes;
      return allowed;
    },
    removed({db}, {socialfeedid}) {
      // Likes and votes refer to the post by its id and would be left pointing at nothing.
      db.socialfeedlikes.deleteWhere(row => row.socialfeedid === socialfeedid);
      db.socialfeedpollresult.deleteWhere(row => row.socialfeedidfk === socialfeedid);
      removeComments(db, 'socialfeedcomments', 'socialfeedid', socialfeedid);
    },
  },
  socialfeedlikes: likeRules('socialfeedlikes', {
    owner: 'likedbyid',
    targets: ['socialfeedid'],
    liked: (call, {socialfeedid}) =>
      notify(call, call.db.socialfeed.get(socialfeedid)?.postedbyid, {
        type: 'sociallike',
        associatedid: socialfeedid,
        socialfeedid,
      }),
  }),
  socialfeedcomments: {
    ...commentRules('socialfeedcomments'),
    owner: 'commentbyid',
    mayManage: call => call.hasRight('moderate_social'),
    create(call, values) {
      if (!call.db.socialfeed.get(values.socialfeedid)) throw new Refusal('This post has been removed.');
      return values;
    },
    created: (call, comment) =>
      notify(call, call.db.socialfeed.get(comment.socialfeedid)?.postedbyid, {
        type: 'socialcomment',
        relatedtext: comment.comments,
        associatedid: comment.socialfeedcommentid,
        parentassociatedid: comment.socialfeedid,
        socialfeedid: comment.socialfeedid,
      }),
  },
  socialfeedpollresult: {
    owner: 'appuserid',
    create(call, values) {
      const post = call.db.socialfeed.get(values.socialfeedidfk);
      // A post that is gone and one without a first option end in the same refusal.
      if (!post?.option1) throw new Refusal('This post is no poll.');
      // Times are compared as text, which relies on timeText giving a form that sorts by time. A
      // poll without validtill stays open.
      if (post.validtill && post.validtill < timeText()) throw new Refusal('This poll has ended.');
      const mine = (row: Row<'socialfeedpollresult'>) =>
        row.socialfeedidfk === post.socialfeedid && row.appuserid === call.me;
      // Refuses a second vote instead of returning the first, and since change refuses too, a vote
      // is final.
      if (call.db.socialfeedpollresult.find(mine)) throw new Refusal('You have voted already.');
      return values;
    },
    change: call => call.refuse(),
    created: (call, {socialfeedidfk}) =>
      notify(call, call.db.socialfeed.get(socialfeedidfk)?.postedbyid, {
        type: 'socialpoll',
        associatedid: socialfeedidfk,
        socialfeedid: socialfeedidfk,
      }),
  },
  gallery: {
    guest: true,
    owner: 'appuserid',
    mayManage: call => call.hasRight('moderate_gallery'),
    // Sets both columns after the spread, so a client can neither backdate a photo nor choose its
    // place.
    create: (_call, values) => ({...values, createon: timeText(), displayorder: 0}),
    removed({db}, {id}) {
      removeComments(db, 'comments', 'galleryid', id);
      db.gallerylikes.deleteWhere(row => row.galleryid === id);
    },
  },
  gallerylikes: likeRules('gallerylikes', {
    owner: 'likedby',
    targets: ['galleryid'],
    liked(call, {galleryid}) {
      // The photo may be missing, hence the optional reads below; its apptabid then falls back to
      // null.
      const photo = call.db.gallery.get(galleryid);
      notify(call, photo?.appuserid, {
        type: 'gallerylike',
        associatedid: galleryid,
        parentassociatedid: galleryid,
        apptabid: photo?.apptabid ?? null,
      });
    },
  }),
  comments: {
    ...commentRules('comments'),
    owner: 'commentbyid',
    // The galleryid decides which right counts: comments on photos fall to gallery moderators, all
    // others to those who speak at the session.
    mayManage: (call, comment) =>
      comment.galleryid ? call.hasRight('moderate_gallery') : call.speaksAt(comment.sessionid ?? 0),
    create(call, values) {
      // Comments on a session carry no galleryid and skip this check.
      if (values.galleryid && !call.db.gallery.get(values.galleryid)) throw new Refusal('This photo has been removed.');
      return values;
    },
    created(call, comment) {
      const photo = call.db.gallery.get(comment.galleryid);
      const answered = call.db.comments.get(comment.parentid);
      // The photo's owner comes first, so a reply below a photo is told to the owner and not to
      // the author of the comment it answers. Without a photo, as in a session, the answered
      // comment's author is told.
      notify(call, photo?.appuserid ?? answered?.commentbyid, {
        type: photo ? 'gallerycomment' : 'sessioncomment',
        relatedtext: comment.comment,
        associatedid: comment.commentid,
        parentassociatedid: comment.galleryid ?? comment.sessionid,
        apptabid: photo?.apptabid ?? null,
      });
    },
  },
  commentlikes: likeRules('commentlikes', {
    owner: 'likedbyid',
    targets: ['common_commentid', 'socialfeed_commentid', 'communitypost_commentid', 'liveqa_replyid'],
    isOpen: isLikedCommentOpen,
    liked: tellAuthorOfComment,
  }),
};
