/*
 * Checks which actions are offered to authors, readers, administrators and moderators. It calls
 * actionsFor with plain facts, so neither a store nor a signed-in user is needed. The expected
 * actions are one string joined by blanks, which tests their order as well.
 */
import {actionsFor} from './postActions';

const author = {isAuthor: true, isAdmin: false, isModerator: false};
/**
 * The roles below build on this one, so neither the administrator nor the moderator is the author.
 */
const reader = {...author, isAuthor: false};
const admin = {...reader, isAdmin: true};
const moderator = {...reader, isModerator: true};
const comment = {createdon: ''};
const poll = {option1: 'Yes'};
/**
 * One vote is enough to take ‘edit’ from the author of a poll.
 */
const votes = {socialfeedpollresult_by_socialfeedidfk: [{appuserid: 5, choice: 'Yes'}]};

// A comment below a poll with votes can still be edited, as votes bind the post alone. A pinorder
// of 3 turns ‘pin’ into ‘unpin’ and adds ‘movePinned’, unless the item is a comment or
// hidePinOption is set.
it.each([
  ['the author of a post', {type: 'social', post: {}, ...author}, 'edit delete'],
  ['the author of a poll', {type: 'social', post: poll, ...author}, 'edit pollValidity export delete'],
  [
    'the author of a poll with votes',
    {type: 'social', post: {...poll, ...votes}, ...author},
    'pollValidity export delete',
  ],
  [
    'the author of a comment below a poll',
    {type: 'social', post: {...poll, ...votes}, comment, ...author},
    'edit delete',
  ],
  ['a reader', {type: 'social', post: poll, ...reader}, 'report'],
  ['an administrator', {type: 'social', post: poll, ...admin}, 'report pin delete'],
  [
    'an administrator and a pinned post',
    {type: 'social', post: {pinorder: 3}, ...admin},
    'report unpin movePinned delete',
  ],
  [
    'an administrator and a story',
    {type: 'social', post: {pinorder: 3}, hidePinOption: true, ...admin},
    'report delete',
  ],
  ['an administrator and a comment', {type: 'social', post: {pinorder: 3}, comment, ...admin}, 'report delete'],
  ['the author in a community', {type: 'community', post: {}, ...author}, 'follow edit delete'],
  [
    'the author of an ice breaker',
    {type: 'community', post: {followid: 4, communitypost_extra_by_communitypostidfk: {category: 'ice'}}, ...author},
    'unfollow delete',
  ],
  ['the author of a photo', {type: 'gallery', post: {}, ...author}, 'delete'],
  ['a moderator and a photo', {type: 'gallery', post: {}, ...moderator}, 'report delete'],
  ['a reader of replies', {type: 'liveqna', post: {}, comment, ...reader}, 'report'],
] as const)('offers %s what they may do', (_who, facts, expected) => {
  expect(actionsFor(facts as Parameters<typeof actionsFor>[0]).join(' ')).toBe(expected);
});
