import {recordedReports} from '@/platform/crashReports.web';
import {files} from '@/platform/files';
import {updateCurrentUserInfo} from '@/state/appUser/appUserSlice';
import {logGamification} from '@/state/gamification/logGamification';
import * as chat from '@/state/operations/chatOperations';
import * as comments from '@/state/operations/commentOperations';
import * as communities from '@/state/operations/communityOperations';
import * as polls from '@/state/operations/pollOperations';
import * as sessions from '@/state/operations/sessionOperations';
import * as social from '@/state/operations/socialOperations';
import {deleteRecord, uploadFile} from '@/state/operations/uploads';
import {store} from '@/state/store';
import {fakeBackEnd} from '@/state/testing/fakeBackEnd';
import {type OperationRow, refusal, testOperations, withUploads} from '@/state/testing/operationTable';

jest.mock('@/state/gamification/logGamification', () => ({logGamification: jest.fn()}));

const ME = 2;
const NOW = '2030-05-13 08:00:00';
const event = {eventid: 0};

const picture = `${files.cachesPath}/Plan.JPG`;
const video = `${files.cachesPath}/clip.mp4`;
const unnamed = `${files.cachesPath}/photo`;

beforeEach(async () => {
  jest.useFakeTimers({
    now: new Date('2030-05-13T08:00:00Z'),
    doNotFake: ['nextTick', 'setImmediate', 'setTimeout', 'queueMicrotask'],
  });
  jest.mocked(logGamification).mockClear();
  store.dispatch({type: 'exitFromEvent/fulfilled'});
  store.dispatch(updateCurrentUserInfo({appuserid: ME, username: 'Ana', session_token: 't'}));
  for (const path of [picture, video, unnamed]) await files.writeText(path, 'content');
});

afterEach(() => {
  jest.useRealTimers();
});

const created = {id: 7};
const rows = {resource: [created]};
const done = {resource: []};

const like = {for: 'post', id: 5, shouldLike: true} as const;
const communityPost = {communitycategoryid: 6, type: 'job'};

// Each row in three steps: the call, the request that it makes, the reply with what comes of it.
// prettier-ignore
const table: OperationRow[] = [
  ['addComment to a community', () => comments.addComment({type: 'community', postid: 5, comment: ' Hi ', uri: video,
    apptabid: 6}),
    'POST morvella/_table/communitypostcomment',
    {resource: [{communitypostidfk: 5, communitycategoryidfk: 6, comments: 'Hi', media: 'morvella/new.mp4',
      mediatype: 'video', commentedby: ME, ...event}]},
    rows, created, undefined, ['communitycomment']],
  ['addComment, a reply', () => comments.addComment({type: 'social', postid: 5, parentid: 3, comment: 'Hi'}),
    'POST morvella/_table/socialfeedcomments',
    {resource: [{socialfeedid: 5, comments: 'Hi', mediapath: '', commentbyid: ME, ...event, parentid: 3}]},
    rows, created, undefined, ['socialcomment']],
  ['addComment, anonymous', () => comments.addComment({type: 'liveqna', postid: 5, comment: 'Hi', asAnonymous: true}),
    'POST morvella/_table/live_qa_reply', {resource: [{qaid: 5, reply: 'Hi', mediapath: '', ...event}]},
    rows, created, undefined],
  ['addComment, a picture alone', () => comments.addComment({type: 'gallery', postid: 5, comment: '  ', uri: picture}),
    'POST morvella/_table/comments',
    {resource: [{galleryid: 5, comment: '', mediapath: 'morvella/new.jpg', commentbyid: ME, ...event}]},
    rows, created, undefined],
  ['updateComment', () => comments.updateComment({type: 'liveqna', id: 5, comment: 'New'}),
    'PATCH morvella/_table/live_qa_reply/5', {reply: 'New'},
    {replyid: 5}, {replyid: 5}, undefined],
  ['toggleLike, a new one', () => comments.toggleLike({...like, type: 'community'}),
    'POST morvella/_table/communitypostlike',
    {fields: 'communitypostlikeid,likedby,icon', resource: [{likedby: ME, icon: '-', communitypostidfk: 5, ...event}]},
    rows, created, undefined, ['communitylike']],
  ['toggleLike on a comment', () => comments.toggleLike({...like, type: 'social', for: 'comment', icon: '👏'}),
    'POST morvella/_table/commentlikes',
    {fields: 'commentlikesid,likedbyid,icon', resource: [{likedbyid: ME, icon: '👏', socialfeed_commentid: 5,
      ...event}]},
    rows, created, undefined],
  ['toggleLike, another icon', () => comments.toggleLike({type: 'gallery', for: 'post', id: 5, icon: '👏',
    shouldUpdate: true}),
    'PATCH morvella/_table/gallerylikes/5', {icon: '👏'},
    {}, true, false],
  ['toggleLike, none any more', () => comments.toggleLike({type: 'session', for: 'comment', id: 5}),
    'DELETE morvella/_table/commentlikes', {ids: [5]},
    {}, true, false],
  ['reportRecord', () => social.reportRecord({type: 'social_post', typeid: 5}),
    'POST morvella/_table/reported_contents',
    {resource: [{...event, reported_by: ME, type: 'social_post', typeid: 5}]},
    rows, created, undefined],
  ['pinRecord', () => social.pinRecord({type: 'social', id: 5, pinned: true}, 2),
    'POST post_common/toggle_pin', {type: 'social', id: 5, pinned: 0, shift: 2},
    {}, true, false],
  ['addPoll', () => polls.addPoll(true, 1, 8, 'Why?', ['A', 'B'], [undefined, 'p']),
    'POST morvella/_table/poll_questions',
    {resource: [{...event, sessionid: 8, polltype: 'checkbox', showresult: 1, question: 'Why?', option1: 'A',
      option2: 'B', image2: 'p'}]},
    done, true, false],
  ['submitPollVote', () => polls.submitPollVote(5, 'A<#poll>C'),
    'POST morvella/_table/poll_results', {resource: {pollid: 5, choice: 'A<#poll>C', appuserid: ME, ...event}},
    {}, true, false],
  ['archivePoll', () => polls.archivePoll(5, true),
    'PATCH morvella/_table/poll_questions/5', {isarchived: 1},
    {}, true, false],
  ['fetchSessionPolls', () => polls.fetchSessionPolls(8),
    'POST get_common/poll', {...event, sessionid: 8},
    rows, [created], undefined],
  ['moderateQuestion', () => sessions.moderateQuestion(5, {ispublished: true}),
    'PATCH patch_common/live_qa/5', {ispublished: true, ...event},
    {success: 1}, true, false],
  ['addToGallery', () => social.addToGallery('  ', picture, 21),
    'POST morvella/_table/gallery',
    {resource: {...event, appuserid: ME, caption: '', thumbpath: 'morvella/new.jpg', imagepath: 'morvella/new.jpg',
      apptabid: 21}},
    done, true, false, ['gallerypost', 'gallerycontest']],
  ['createLivaQnaPost', () => sessions.createLivaQnaPost({sessionid: 8, question: 'Why?', eventid: 0}),
    'POST morvella/_table/live_qa', {resource: [{sessionid: 8, question: 'Why?', eventid: 0}]},
    done, true, false, ['liveqaask']],
  ['patchSocialPost', () => social.patchSocialPost({socialfeedid: 5, validtill: NOW}),
    'PATCH morvella/_table/socialfeed/5', {validtill: NOW},
    rows, [created], undefined],
  ['submitSocialPollVote', () => social.submitSocialPollVote(5, 'Yes'),
    'POST morvella/_table/socialfeedpollresult',
    {resource: [{socialfeedidfk: 5, choice: 'Yes', ...event, appuserid: ME}]},
    rows, created, undefined, ['socialvote']],
  ['fetchSocialBoosts', () => social.fetchSocialBoosts([3, 4]),
    'GET insights/_table/social_boosts', {filter: '((eventid=0)AND((groupid=3)OR(groupid=4))AND(isactive=1))'},
    rows, [created], undefined],
  ['fetchHashtags', () => social.fetchHashtags('community', {id: 6}),
    'GET eventpulse/hashtags', {type: 'community', communitycategoryid: '6'},
    rows, [created], []],
  ['sendJoinRequestToCommunity', () => communities.sendJoinRequestToCommunity(6),
    'POST morvella/_table/communitymember',
    {resource: [{...event, communitycategoryidfk: 6, useridfk: ME, status: 'requested'}]},
    {}, true, false],
  ['sendJoinRequestToCommunity, taken back', () => communities.sendJoinRequestToCommunity(6, 9, true),
    'PATCH morvella/_table/communitymember', {resource: [{id: 9, ...event, status: 'rejected'}]},
    {}, true, false],
  ['fetchCommunityMembers', () => communities.fetchCommunityMembers(6, true),
    'GET insights/_table/communitymember',
    {filter: '((communitycategoryidfk=6)AND((status=requested)OR(status=accepted))AND(eventid=0))'},
    rows, [created], []],
  ['updateCommunityMemberStatus', () => communities.updateCommunityMemberStatus(6, 9, 'removed'),
    'PATCH morvella/_table/communitymember',
    {filter: '((communitycategoryidfk=6)AND(useridfk=9)AND(eventid=0))', resource: [{status: 'removed', ...event}]},
    {}, true, false],
  ['createCommunityPost', () => communities.createCommunityPost(communityPost, {title: 'T', desc: 'D',
    extra: {text2: 'FT'}}),
    'POST morvella/_table/communitypost',
    {resource: [{communitycategoryidfk: 6, postedby: ME, title: 'T', description: 'D', ...event,
      communitypost_extra_by_communitypostidfk: {text2: 'FT', ...event, category: 'job'}}]},
    {}, true, false, ['community']],
  ['createCommunityPost, an edit', () => communities.createCommunityPost(communityPost, {communitypostid: 5,
    title: 'T'}),
    'PATCH morvella/_table/communitypost', {resource: [{communitypostid: 5, editedon: NOW, title: 'T', ...event}]},
    {}, true, false, ['community']],
  ['createChatThread', () => chat.createChatThread(9, true),
    'POST morvella/_table/chatthread',
    {resource: [{...event, senderid: ME, receiverid: 9, newrequesterid: ME, newrequesterstatus: 'requested'}]},
    rows, created, undefined, ['makeconnection']],
  ['updateConnectionRequestStatus, asked again', () => chat.updateConnectionRequestStatus(4, 'requested'),
    'PATCH morvella/_table/chatthread',
    {resource: [{chatthreadid: 4, ...event, newrequesterstatus: 'requested', newrequesterid: ME}]},
    done, true, false],
  ['updateConnectionRequestStatus, refused', () => chat.updateConnectionRequestStatus(4, 'denied'),
    'PATCH morvella/_table/chatthread', {resource: [{chatthreadid: 4, ...event, newrequesterstatus: 'denied'}]},
    done, true, false],
  ['updateConnectionRequestStatus, blocked second', () => chat.updateConnectionRequestStatus(4, 'block', false),
    'PATCH morvella/_table/chatthread', {resource: [{chatthreadid: 4, ...event, blockstatus: 'yes', blockby2: ME}]},
    done, true, false],
  ['updateConnectionRequestStatus, unblocked second', () => chat.updateConnectionRequestStatus(4, 'unblock', false),
    'PATCH morvella/_table/chatthread', {resource: [{chatthreadid: 4, ...event, blockstatus: 'yes', blockby2: null}]},
    done, true, false],
  ['fetchMesssages, older', () => chat.fetchMesssages(4, NOW),
    'GET insights/_table/chat', {filter: `((eventid=0)AND(chatthreadid=4)AND(sendon < ${NOW}))`, limit: '30'},
    rows, [created], undefined],
  ['fetchMesssages, newer', () => chat.fetchMesssages(4, NOW, false),
    'GET insights/_table/chat',
    {filter: `((eventid=0)AND(chatthreadid=4)AND((sendon >= ${NOW})OR(updatedon >= ${NOW})))`},
    rows, [created], undefined],
  ['fetchChangedMesssages', () => chat.fetchChangedMesssages(4, NOW),
    'GET insights/_table/chat',
    {filter: `((eventid=0)AND(chatthreadid=4)AND(sendon < ${NOW})AND(updatedon >= ${NOW}))`},
    rows, [created], undefined],
  ['createMesssage', () => chat.createMesssage({chatid: 1, message: 'Hi', issent: 0, senddate: '', sendtime: '',
    deletedby: null}),
    'POST morvella/_table/chat', {resource: [{chatid: 1, message: 'Hi'}]},
    rows, created, undefined],
  ['deleteMesssage', () => chat.deleteMesssage(5),
    'POST post_common/chat', {id: 5, type: 'chat'},
    {success: true}, true, false],
  ['clearMesssages', () => chat.clearMesssages(4),
    'PATCH post_common/chat', {type: 'chatthread', id: 4, clear: true},
    done, true, false],
  ['fetchCommunityMesssages', () => chat.fetchCommunityMesssages(6, NOW, false),
    'GET insights/_table/communitypostcomment',
    {filter: `((eventid=0)AND(communitycategoryidfk=6)AND((createdon > ${NOW})OR(updatedon > ${NOW})))`,
      include_total_count: 'true'},
    {...rows, meta: {totalcount: 1}}, {...rows, meta: {totalcount: 1}}, undefined],
  ['fetchSupportMesssages, newest', () => chat.fetchSupportMesssages("o'hara@x.y"),
    'GET insights/_table/supportchat', {filter: "((eventid=0)AND(useremail='o''hara@x.y'))"},
    rows, [created], undefined],
  ['fetchSupportMesssages, newer', () => chat.fetchSupportMesssages('123', 0, false),
    'GET insights/_table/supportchat', {filter: "((eventid=0)AND(useremail='123')AND(id > 0))"},
    rows, [created], undefined],
  ['fetchSupportUnreadCount', () => chat.fetchSupportUnreadCount('a@x.y'),
    'POST supportchat', {requesttype: 'fetchunread', admin: 0, email: 'a@x.y'},
    {resource: {count: 3}}, 3, 0],
  ['resolveSupportChat', () => chat.resolveSupportChat('a@x.y'),
    'POST supportchat', {requesttype: 'resolvechat', emails: 'a@x.y'},
    {resource: [], code: 200}, {resource: [], code: 200}, undefined],
  ['deleteRecord', () => deleteRecord('appuser_notes', 5),
    'DELETE morvella/_table/appuser_notes', {ids: [5]},
    {}, true, false],
];

testOperations(table);

it.each([
  ['a thread of messages', () => chat.fetchMesssages(4, NOW), undefined],
  ['the support list', () => chat.fetchSupportChatThreads(), undefined],
  ['no like of a session', () => comments.toggleLike({type: 'session', for: 'post', id: 5, shouldLike: true}), false],
  ['no categories', () => social.fetchSocialBoosts([]), []],
  ['no id', () => deleteRecord('comments', undefined), false],
])('asks nothing where there is nothing to ask: %s', async (_case, run, expected) => {
  store.dispatch({type: 'exitFromEvent/fulfilled'});
  const sent = fakeBackEnd();
  expect(await run()).toEqual(expected);
  expect(sent).toEqual([]);
});

describe('uploadFile', () => {
  it.each([
    ['a picture', [picture, 'social'], /^files\/morvella\/0\/social\/[0-9a-f]{32}UA2\.jpg$/, 'image/jpeg'],
    [
      'a file without an ending',
      [unnamed, 'social', 'images', 'image/png'],
      /\/0\/images\/social\/\w+\.png$/,
      'image/png',
    ],
    [
      'a name with signs',
      [video, 'documents', null, 'video/mp4', 'My plan #1/50%?'],
      /\/My_plan__1_50___[0-9a-f]{32}UA2\.mp4$/,
      'video/mp4',
    ],
  ] as const)('sends %s', async (_case, args, path, type) => {
    const sent = fakeBackEnd(() => ({path: 'morvella/stored'}));
    expect(await uploadFile(...(args as unknown as Parameters<typeof uploadFile>))).toBe('morvella/stored');
    expect(sent[0].path).toMatch(path);
    expect((sent[0].body.files as File).type).toBe(type);
  });

  it('reports a refusal and gives an empty text', async () => {
    recordedReports.length = 0;
    fakeBackEnd(() => ({}));
    expect(await uploadFile(picture, 'social')).toBe('');
    expect(recordedReports).toEqual([{title: 'File upload error', message: '{}'}]);
  });

  it('that fails keeps back the comment to which the picture belongs', async () => {
    const sent = fakeBackEnd(({path}) => (path.startsWith('files/') ? refusal : rows));
    const comment = {type: 'community', postid: 5, comment: 'Hi', uri: picture, apptabid: 6} as const;
    expect(await comments.addComment(comment)).toBeUndefined();
    expect(sent).toHaveLength(1);
  });
});

describe('createSocialPost', () => {
  const isSending = () => store.getState().appTemp.loading.createSocialPost;
  const blank = {option1: '', option2: '', option3: '', option4: '', attachement1: null, attachement10: null};

  it.each([
    [
      'pictures in their order',
      {others: [{uri: 'morvella/old.png'}, {uri: picture}, {uri: video}]},
      'POST',
      {
        ...blank,
        attachement1: 'morvella/old.png',
        attachement2: 'morvella/new.jpg',
        attachement3: 'morvella/new.mp4',
        postedbyid: ME,
        feeddate: NOW,
      },
      ['social', 'socialphotopost'],
    ],
    [
      'a poll',
      {isPoll: true, others: [{uri: 'Yes'}, {uri: 'No'}], validtill: NOW},
      'POST',
      {...blank, option1: 'Yes', option2: 'No', validtill: NOW},
      ['social', 'socialaddpoll'],
    ],
    [
      'an edit',
      {id: 5, others: []},
      'PATCH',
      {...blank, socialfeedid: 5, type: 'social', onbehalf: 'none', idbehalf: null},
      ['social'],
    ],
  ])('sends %s', async (_case, more, method, row, logged) => {
    const sent = fakeBackEnd(withUploads({resource: []}));
    const post = {description: 'Hi', ...more};
    const saving = social.createSocialPost(post);
    expect(isSending()).toBe(true);
    expect(await saving).toBe(post);
    expect(isSending()).toBe(false);
    const write = sent.find(({path}) => path === 'morvella/_table/socialfeed');
    expect(write).toMatchObject({method, body: {resource: [row]}});
    expect(sent.at(-1)).toMatchObject({method: 'GET', path: 'eventpulse/socialfeed'});
    expect(jest.mocked(logGamification).mock.calls.map(([type]) => type)).toEqual(logged);
  });

  it('tells a failed upload from a refusal', async () => {
    const post = {description: 'Hi', others: [{uri: picture}, {uri: video}]};
    const sent = fakeBackEnd(({path}) => (path.endsWith('mp4') ? refusal : {path: 'morvella/x'}));
    expect(await social.createSocialPost(post)).toBeUndefined();
    expect(sent).toHaveLength(2);
    fakeBackEnd(withUploads(refusal));
    await expect(social.createSocialPost(post)).rejects.toThrow();
    expect(isSending()).toBe(false);
  });
});
