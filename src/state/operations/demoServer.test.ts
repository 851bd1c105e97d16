/*
 * Plays a day of each demo person through the app's operations. Each row runs three times: against
 * a back end that refuses, against one that answers with nulls, and against the demo server, whose
 * result must match the expected value. The demo server is set up once and keeps what earlier rows
 * wrote, so the order of people and rows matters, and `made` carries ids from one row to the next.
 * The last two tests read what the rows left behind: the points they logged and the operation
 * names they cover.
 */
import {Common} from '@/core/common/Common';
import {files} from '@/platform/files';
import {updateKioskCheckinUserQueue} from '@/state/appSettings/appSettingsSlice';
import {logGamification} from '@/state/gamification/logGamification';
import * as activities from '@/state/operations/activityOperations';
import * as chats from '@/state/operations/chatOperations';
import * as checkins from '@/state/operations/checkinOperations';
import * as comments from '@/state/operations/commentOperations';
import * as communities from '@/state/operations/communityOperations';
import * as companies from '@/state/operations/companyOperations';
import * as directories from '@/state/operations/directoryOperations';
import * as kiosk from '@/state/operations/kioskOperations';
import * as leads from '@/state/operations/leadOperations';
import * as meetings from '@/state/operations/meetingOperations';
import * as desk from '@/state/operations/organiserOperations';
import * as polls from '@/state/operations/pollOperations';
import * as profiles from '@/state/operations/profileOperations';
import {sendPromptToAI} from '@/state/operations/sendPromptToAI';
import * as sessionCheckins from '@/state/operations/sessionCheckinOperations';
import * as sessions from '@/state/operations/sessionOperations';
import * as posts from '@/state/operations/socialOperations';
import * as speakers from '@/state/operations/speakerOperations';
import * as surveys from '@/state/operations/surveyOperations';
import * as uploads from '@/state/operations/uploads';
import {fetchEventFormById} from '@/state/requests';
import {store} from '@/state/store';
import {ANA, connectApp, DEMO_EVENT, PASSCODE, signIn} from '@/state/testing/demoEvent';
import {fakeBackEnd, refusal} from '@/state/testing/fakeBackEnd';
import {code} from '../../../server/domain/codes';
import {serveApp} from '../../../server/serveApp';

// Jest lifts this call above the imports, so the operations get the mock as well. The rows then
// read from its calls which types were logged.
jest.mock('@/state/gamification/logGamification', () => ({logGamification: jest.fn()}));

// Every operation asks the demo server at least once, so that the two can't drift apart. The ids are those of the demo
// event, and each person finds what the ones before have done.

const [SAM, ERIN, WILL, DINA, OTTO, BEA] = [9152, 9153, 9158, 9159, 9161, 9211];
/**
 * Spread into the records that carry their event with them, such as a question, a dropped card or
 * a check-in.
 */
const event = {eventid: DEMO_EVENT};
/** Leaving an event deletes files, so each person has a picture of their own. */
let picture = '';

/**
 * Compares only the fields that are named, so a row on the server can have more columns without
 * failing here. It can be nested for objects within objects.
 */
const has = expect.objectContaining;
/**
 * Passes when at least one element has these fields, wherever it stands in the list. Rows that
 * earlier operations added therefore do no harm.
 */
const some = (row: object) => expect.arrayContaining([has(row)]);
/**
 * `start` becomes part of a regular expression, so callers can put patterns in it, as in
 * 'files/.*ttf$'. The match is tied to the beginning but not to the end: an empty `start` accepts
 * whatever lies under the event's folder.
 */
const path = (start: string) => expect.stringMatching(`^morvella/${DEMO_EVENT}/${start}`);
/**
 * The file must lie directly in `folder`, since no slash may follow it. Its name ends in 32 word
 * characters, UA, digits and .png; what comes before them is free, which leaves room for a prefix
 * such as banner_. The ending stays .png even where the picture is uploaded as audio/wav.
 */
const upload = (folder: string) => path(`${folder}/[^/]*\\w{32}UA\\d+\\.png$`);
/**
 * Needs at least one character, so an empty string fails. Used where the wording doesn't matter,
 * only that there is some.
 */
const aText = expect.stringMatching(/./);
/**
 * Accepts any number, 0 included. Besides ids it stands for counts and dates, as in the live user
 * count and the meeting slots.
 */
const anId = expect.any(Number);
/**
 * `more` is spread last, so it could also replace the user's id.
 */
const user = (more: object) => has({appuserid: ANA, ...more});

/** In how many minutes a meeting begins, as a whole quarter of an hour. */
const times = (minutes: number) => {
  // Date.now() is in milliseconds, so dividing by 900,000 counts quarters of an hour; the count is
  // rounded up and turned into seconds. At 10:07 UTC the base is 10:15, so 600 minutes gives 20:15
  // and -600 gives 00:15, a time already past. `minutes` has to be a multiple of 15 for the result
  // to stay on a quarter.
  const starttime = Math.ceil(Date.now() / 900_000) * 900 + minutes * 60;
  // The meeting lasts 900 seconds, one quarter of an hour.
  return {starttime, endtime: starttime + 900};
};
/**
 * A function, so that the time is taken when a row runs and not when the table is built.
 */
const now = () => Common.toMySqlDateTime();

/** What operations give when nothing came of them. */
const noPlace = {id: 0, isrsvp: false};
/**
 * Matches the same texts as `aText` but is an object of its own, and that matters: `nothing` is
 * searched by identity. A row expecting `aReason` may get a text on refusal too, while a row
 * expecting `aText` may not.
 */
const aReason = expect.stringMatching(/./);
/**
 * The settings of someone who has saved none: id 0, an empty schedule, and a duration of 15, which
 * the row passes in as `default_duration`. A refusal may lead to the same result, so it is listed
 * in `nothing`.
 */
const unsaved = has({id: 0, duration: 15, schedule: []});
/**
 * An answer that arrives but has null under each of these keys. It catches operations that reach
 * into a field without checking that it is there.
 */
const hollow = {resource: null, data: null, response: null, result: null, success: null, path: null, formjson: null};
/**
 * Searched with `includes`, so primitives match by value but objects only when a row uses the very
 * same constant; a fresh {id: 0, isrsvp: false} would not be found. Neither null nor [] is listed,
 * so rows expecting those must get something else on refusal.
 */
const nothing: unknown[] = [undefined, false, '', 0, noPlace, aReason, unsaved];

/**
 * `run` is a function because the tables are built before any test starts. `picture` and the ids
 * in `made` have no values yet at that point and are read only when the row runs. The name serves
 * as the test's title and is what the last test looks for.
 */
type Row = [operation: string, run: () => Promise<unknown>, expected: unknown];

/** What an earlier row brought and a later one needs. */
const made: Record<string, number> = {};

/**
 * Wraps an operation within a row: it notes one id from the result under `name` and passes the
 * result on unchanged, so the row can still compare all of it.
 */
async function keep<Result>(name: string, key: string, operation: Promise<Result>): Promise<Result> {
  const result = await operation;
  // The refused and the hollow run usually bring no such key and so store 0. The run against the
  // demo server comes last and overwrites that with the real id, which is what later rows read. If
  // the operation rejects, the former value stays.
  made[name] = (result as Record<string, number> | undefined)?.[key] ?? 0;
  return result;
}

// prettier-ignore
const days: Record<string, Row[]> = {
  ana: [
    ['uploadFile', () => uploads.uploadFile(picture, 'social'), upload('social')],
    ['createSocialPost', () => posts.createSocialPost({description: 'Ahoy #tide', others: [{uri: picture}]}),
      has({description: 'Ahoy #tide'})],
    ['patchSocialPost', () => posts.patchSocialPost({socialfeedid: 4001, description: 'Second knot'}),
      [has({socialfeedid: 4001, description: 'Second knot'})]],
    ['submitSocialPollVote', () => posts.submitSocialPollVote(4003, 'Canvas'), has({choice: 'Canvas', appuserid: ANA})],
    ['fetchHashtags', () => posts.fetchHashtags('social', {search: 'ro'}), some({interest: '#rope'})],
    ['fetchSocialBoosts', () => posts.fetchSocialBoosts([301]), some({groupid: 301, layoutjson: aText})],
    ['reportRecord', () => posts.reportRecord({type: 'social_post', typeid: 4005}),
      has({type: 'social_post', typeid: 4005})],
    ['addToGallery', () => posts.addToGallery('Low tide', picture, 209), true],
    ['createLivaQnaPost', () => sessions.createLivaQnaPost({...event, sessionid: 2001, question: 'Why?',
      questionedby: ANA}), true],
    ['addComment', () => keep('comment', 'socialfeedcommentid', comments.addComment({type: 'social', postid: 4003,
      comment: 'Old Friend'})), has({comments: 'Old Friend', commentbyid: ANA})],
    ['addComment', () => comments.addComment({type: 'community', postid: 4412, comment: '', uri: picture,
      apptabid: 401}), has({media: upload('images/community/comments'), mediatype: 'image'})],
    ['addComment', () => comments.addComment({type: 'gallery', postid: 4901, comment: 'Lovely'}),
      has({comment: 'Lovely'})],
    ['addComment', () => comments.addComment({type: 'session', postid: 2001, comment: 'Loud'}), has({comment: 'Loud'})],
    ['addComment', () => comments.addComment({type: 'liveqna', postid: 3501, comment: 'Pine'}), has({reply: 'Pine'})],
    ...([
      ['social', 4003, {comments: 'Old Friend'}],
      ['community', 4412, {mediatype: 'image'}],
      ['gallery', 4901, {comment: 'Lovely'}],
      ['session', 2001, {comment: 'Loud'}],
      ['liveqna', 3501, {reply: 'Pine'}],
    ] as const).map(([type, id, row]): Row => ['fetchCommentsSince',
      () => comments.fetchCommentsSince(type, id, '2020-01-01 00:00:00'), some(row)]),
    ['updateComment', () => comments.updateComment({type: 'social', id: made.comment, comment: 'Wet Foot'}),
      has({comments: 'Wet Foot'})],
    ['toggleLike', () => keep('like', 'socialfeedlikeid', comments.toggleLike({type: 'social', for: 'post', id: 4005,
      shouldLike: true})), has({likedbyid: ANA})],
    ['toggleLike', () => comments.toggleLike({type: 'social', for: 'post', id: made.like, icon: '👏',
      shouldUpdate: true}), true],
    ['toggleLike', () => comments.toggleLike({type: 'social', for: 'post', id: made.like}), true],
    ['toggleLike', () => comments.toggleLike({type: 'social', for: 'comment', id: made.comment, shouldLike: true}),
      has({likedbyid: ANA})],
    ['toggleLike', () => comments.toggleLike({type: 'community', for: 'post', id: 4412, shouldLike: true}),
      has({likedby: ANA})],
    ['toggleLike', () => comments.toggleLike({type: 'gallery', for: 'post', id: 4901, shouldLike: true}),
      has({likedby: ANA})],
    ['toggleLike', () => comments.toggleLike({type: 'liveqna', for: 'post', id: 3501, shouldLike: true}),
      has({likedby: ANA})],
    ['deleteRecord', () => uploads.deleteRecord('socialfeedcomments', made.comment), true],

    ['sendJoinRequestToCommunity', () => communities.sendJoinRequestToCommunity(406), true],
    ['fetchCommunityMembers', () => communities.fetchCommunityMembers(407), some({useridfk: ANA, status: 'accepted'})],
    ['createCommunityPost', () => communities.createCommunityPost({communitycategoryid: 401, type: 'forum'},
      {title: 'Rope', desc: 'Enough of it'}), true],

    ['createChatThread', () => keep('thread', 'chatthreadid', chats.createChatThread(OTTO, true)),
      has({senderid: ANA, receiverid: OTTO})],
    ['createMesssage', () => keep('message', 'chatid', chats.createMesssage({chatthreadid: 5001, senderid: ANA,
      receiverid: SAM, chattype: 'text', message: 'Ahoy', chatid: 17_000_000_000_000_000})), has({message: 'Ahoy'})],
    ['fetchMesssages', () => chats.fetchMesssages(5001), some({message: 'Ahoy'})],
    ['fetchMesssages', () => chats.fetchMesssages(5001, '2030-01-01 00:00:00', false), []],
    ['deleteMesssage', () => chats.deleteMesssage(made.message), true],
    ['fetchChangedMesssages', () => chats.fetchChangedMesssages(5001, '2030-01-01 00:00:00'), []],
    ['updateUnreadChat', () => chats.updateUnreadChat(5002), undefined],
    ['updateConnectionRequestStatus', () => chats.updateConnectionRequestStatus(5004, 'accepted'), true],
    ['clearMesssages', () => chats.clearMesssages(5001), true],
    ['createCommunityMesssage', () => chats.createCommunityMesssage({communitycategoryidfk: 405, commentedby: ANA,
      comments: 'Gate 2', mediatype: 'text'}), has({comments: 'Gate 2'})],
    ['fetchCommunityMesssages', () => chats.fetchCommunityMesssages(405),
      has({resource: some({comments: 'Gate 2'}), meta: has({totalcount: 46})})],
    ['fetchChangedCommunityMesssages', () => chats.fetchChangedCommunityMesssages(405, '2030-01-01 00:00:00'), []],
    ['createSupportMesssage', () => chats.createSupportMesssage({useremail: 'ana@demo.test', chattype: 'text',
      message: 'Help'}), has({message: 'Help'})],
    ['fetchSupportMesssages', () => chats.fetchSupportMesssages('ana@demo.test'), some({message: 'Help'})],
    ['fetchSupportUnreadCount', () => chats.fetchSupportUnreadCount('ana@demo.test'), 1],
    ['updateSupportUnreadChat', () => chats.updateSupportUnreadChat('ana@demo.test'), undefined],
    ['fetchSupportUnreadCount', () => chats.fetchSupportUnreadCount('ana@demo.test'), 0],

    ['rsvpToSession', () => sessions.rsvpToSession(2014), noPlace],
    ['rsvpToSession', () => sessions.rsvpToSession(2017), {id: -1, isrsvp: false}],
    ['cancelMyRSVP', () => sessions.cancelMyRSVP(2010), true],
    ['rsvpToSession', () => sessions.rsvpToSession(2010), {id: anId, isrsvp: true}],
    ['checkRSVPstatus', () => sessions.checkRSVPstatus(2010), has({results: has({2010: {isrsvp: true}}), count: 12})],
    ['leaveSession', () => sessions.leaveSession(2011), true],
    ['fetchSessionUserInfo', () => sessions.fetchSessionUserInfo(2001, 3005),
      has({checkinstatus: 'none', rating_form: has({formid: 3005, formjson: aText})})],
    ['fetchTicketCodes', () => sessions.fetchTicketCodes('6202,6203'), [has({tickecode: 'MASTER'}),
      has({tickecode: 'MASTERLUNCH'})]],
    ['fetchMyItinerary', () => sessions.fetchMyItinerary().then(() => store.getState().appUser.itinerary),
      some({itemtype: 'flight'})],
    ['saveActivity', () => activities.saveActivity({title: 'Swim'}), true],
    ['saveActivity', () => activities.saveActivity({activityid: 5901, title: 'Swim far'}), true],
    ['deleteActivity', () => activities.deleteActivity(5901), true],
    ['downloadMyAgenda', () => sessions.downloadMyAgenda(), path('')],
    ['updateUserSessionCheckinStatus', () => sessionCheckins.updateUserSessionCheckinStatus({userid: ANA, sessionid: 2001}),
      has({resource: some({checkinbyid: ANA})})],

    ['updateUserProfile', () => profiles.updateUserProfile(
      [{id: 'company', name: 'company', value: 'Tidewell Ltd'}, {id: 'interest', value: [351, 352]}],
      [{id: 'photo', value: picture, name: 'image/png'}, {id: 'firstname', value: 'Ana'},
        {id: 'lastname', value: 'Vale'}], true),
      user({username: 'Ana Vale', profileurl: upload('images/appusers'), institution: 'Tidewell Ltd',
        userinterests_by_appuserid: [has({interestid: 351}), has({interestid: 352})]})],
    ['addUserInterest', () => profiles.addUserInterest(353), true],
    ['removeUserInterest', () => profiles.removeUserInterest(352), true],
    ['updateUserProfileInfo', () => profiles.updateUserProfileInfo({ismeetingavailable: 0}),
      user({userinterests_by_appuserid: [has({interestid: 351}), has({interestid: 353})]})],
    ['uploadProfileMedia', () => profiles.uploadProfileMedia(picture, 'audio/wav', 'audio'),
      user({audiourl: upload('images/appusers')})],
    ['uploadProfileMedia', () => profiles.uploadProfileMedia('', '', 'audio'), user({audiourl: null})],
    ['fetchUserProfile', () => profiles.fetchUserProfile(SAM), has({appuserid: SAM})],
    ['fetchUserProfile', () => profiles.fetchUserProfile(1), false],
    ['exportInformations', () => profiles.exportInformations('notes', 'export'), expect.stringMatching(/^"About",/)],
    ['exportInformations', () => profiles.exportInformations('myscan', 'email'), ''],
    ['fetchMyBadges', () => profiles.fetchMyBadges(), some({layoutjson: aText})],
    ['requestDeleteAccount', () => profiles.requestDeleteAccount(), true],

    ['fetchAssociatedUserid', () => speakers.fetchAssociatedUserid(1201), SAM],
    ['fetchSingleSpeaker', () => speakers.fetchSingleSpeaker(1201), has({speakerid: 1201})],
    ['dropExhibitorVCard', () => leads.dropExhibitorVCard({...event, type: 'exhibitor', exhibitorid: 1301,
      scanneduserid: ANA, note: 'Rope!'}), true],
    ['fetchProducts', () => companies.fetchProducts({type: 'exhibitor', id: 1301}), some({exhibitorid: 1301})],
    ['fetchCategoryList', () => companies.fetchCategoryList(), some({name: 'Rope'})],
    ['fetchAppDynamicFilters', () => directories.fetchAppDynamicFilters('attendee'), some({title: aText})],
    ['fetchDynamicFilteredUsers', () => directories.fetchDynamicFilteredUsers('attendee', 'country:Portugal'),
      expect.arrayContaining([anId])],
    ['fetchUserInterests', () => directories.fetchUserInterests(351), some({appuserid: ANA})],
    ['fetchRecommended', () => directories.fetchRecommended('exhibitor'), expect.arrayContaining([anId])],
    ['fetchSwitchingEvents', () => directories.fetchSwitchingEvents(), some({eventid: 2418})],
    ['fetchSSOLink', async () => (await fetch(directories.fetchSSOLink(2418), {method: 'GET'})).status, 200],

    ['fetchingMeetingSlots', () => meetings.fetchingMeetingSlots({userid: ERIN}, 'Europe/Lisbon'),
      has({eventdatearr: expect.arrayContaining([anId]), slots_by_tracks: expect.anything()})],
    ['setMyMeeting', () => meetings.setMyMeeting({...times(600), title: 'Rope', user1: ANA, user2: ERIN,
      createdby: ANA, isavailable: true, d: ''}), anId],
    ['setMyMeeting', () => meetings.setMyMeeting({...times(-600), user1: ANA, user2: SAM}), aReason],
    ['meetingStatusUpdate', () => meetings.meetingStatusUpdate('accepted', 5303), true],
    ['fetchMeetingSettings', () => meetings.fetchMeetingSettings({default_duration: 15}), unsaved],
    ['updateMeetingSettings', () => meetings.updateMeetingSettings({id: 0, duration: 30, breaktime: 5,
      autoconfirm: true, schedule: [{day: 1, from: 540, till: 720}], timezone: 'Europe/Lisbon'}), anId],
    ['fetchMeetingSettings', () => meetings.fetchMeetingSettings({}),
      has({id: anId, duration: 30, schedule: [{day: 1, from: 540, till: 720}]})],

    ['fetchEventFormById', () => fetchEventFormById(3006), expect.stringMatching(/^\[/)],
    ['submitMeetingRating', () => surveys.submitMeetingRating(3006, '[]', undefined, 5301), true],
    ['fetchMeetingRatingResponse', () => surveys.fetchMeetingRatingResponse(5301, 'personal'), {id: anId}],
    ['fetchMeetingRatingResponse', () => surveys.fetchMeetingRatingResponse(2001, 'table'), null],
    ['submitSessionRating', () => surveys.submitSessionRating(2004, 3005, '[]'), true],
    ['submitSurvey', () => surveys.submitSurvey('[{"id":"s1"}]', 3002, 1, 'survey', false), true],
    ['submitSurvey', () => surveys.submitSurvey('[{"id":"s2"}]', 3003, 1, 'survey', true), true],
    ['fetchSurveyResponse', () => surveys.fetchSurveyResponse(3003, 1), has({responses: '[{"id":"s2"}]'})],
    ['fetchTriviaForm', () => surveys.fetchTriviaForm(3006), has({formid: 3006})],
    ['fetchPeopleBoard', () => surveys.fetchPeopleBoard(), has({leaderboardList: some({userid: ANA})})],
    ['fetchTeamBoard', () => surveys.fetchTeamBoard(), expect.arrayContaining([expect.anything()])],
    ['submitQuestResponse', () => surveys.submitQuestResponse({id: 6021, challengeidfk: 6020}, 'anchor', '61',
      '301,302'), {challengeid: 6021, sessioncounter: 1, award: undefined, points: 10}],
    ['fetchQuestResponse', () => surveys.fetchQuestResponse(6020, '61', '301,302'),
      has({resource: [has({challengeid: 6021, response: 'anchor'})], data: has({teamid: 61})})],

    ['readNotification', () => profiles.readNotification(5602), true],
    ['readNotification', () => profiles.readNotification(0, 'B-6501'), true],
    ['readNotification', () => profiles.readNotification(0), true],
    ['sendPromptToAI', () => sendPromptToAI('Who sells rope?', now()), has({result: some({exhibitorid: 1301})})],
  ],
  sam: [
    ['addPoll', () => polls.addPoll(false, 1, 2001, 'Larch or spruce?', ['Larch', 'Spruce']), true],
    ['submitPollVote', () => polls.submitPollVote(3402, 'A boat<#poll>A kite'), true],
    ['archivePoll', () => polls.archivePoll(3403, true), true],
    ['fetchSessionPolls', () => polls.fetchSessionPolls(2001),
      expect.arrayContaining([has({pollid: 3403, isarchived: true}),
        has({pollid: 3402, info: has({count: 6, answer: 'A boat<#poll>A kite', option2: 4})})])],
    ['moderateQuestion', () => sessions.moderateQuestion(3505, {ispublished: true}), true],
    ['patchSession', () => sessions.patchSession(2001, {title: 'Old wood', file1: ''}), true],
    ['updateSpeakerProfile', () => speakers.updateSpeakerProfile([{id: 'id'}, {id: 'position', value: 'Shipwright'},
      {id: 'profileimage', value: picture}, {id: 'file1', value: []}], 1201),
      has({speakerid: 1201, position: 'Shipwright', profileimage: upload('images/speakers')})],
  ],
  erin: [
    ['fetchBoothStats', () => companies.fetchBoothStats('exhibitor', 1301), expect.any(Object)],
    ['fetchSingleExhibitor', () => companies.fetchSingleExhibitor(1301, true),
      has({obj: has({exhibitorid: 1301, others: aText})})],
    ['updateExhibitorProfile', () => companies.updateExhibitorProfile([], [{id: 'about', value: 'Rope, and more rope'},
      {id: 'logo', value: picture}], 1301),
      has({obj: has({about: 'Rope, and more rope', profileimage: upload('images/exhibitors')})})],
    ['readCardPhoto', () => leads.readCardPhoto(picture),
      {resource: has({code: 'lead_scanned', info: has({firstName: 'Mia'})})}],
    ['scanBusinessCard', () => leads.scanBusinessCard({}, {leadInfo: '{"firstName":"Pia","email":"pia@example.test"}',
      createdOn: Date.now()}), {resource: has({code: 'success'})}],
    ['updateLeadResponse', () => leads.updateLeadResponse('userscans', 5706, '[{"id":"leadscore"}]'), true],
    ['updateLeadResponse', () => leads.updateLeadResponse('external_leads', 5802, '[{"id":"leadscore"}]'), true],
    ['updateExternalLead', () => leads.updateExternalLead(5802, {firstName: 'Paula'}), true],
  ],
  sara: [
    ['fetchBoothStats', () => companies.fetchBoothStats('sponsor', 1401), has({views: expect.any(Number)})],
    ['fetchSingleSponsor', () => companies.fetchSingleSponsor(1401), has({obj: has({sponsorid: 1401})})],
    ['updateSponsorProfile', () => companies.updateSponsorProfile([], [{id: 'description', value: 'Tide'},
      {id: 'cover', value: picture}], 1401),
      has({obj: has({description: 'Tide', bannerimage: upload('images/sponsors')})})],
  ],
  adam: [
    ['pinRecord', () => posts.pinRecord({type: 'social', id: 4005, pinned: false}), true],
    ['updateCommunityMemberStatus', () => communities.updateCommunityMemberStatus(406, ANA, 'accepted'), true],
    ['fetchSupportChatThreads', () => chats.fetchSupportChatThreads(), some({useremail: 'ana@demo.test'})],
    ['resolveSupportChat', () => chats.resolveSupportChat('ana@demo.test'), has({code: 200})],

    ['fetchCheckinSessions', () => sessionCheckins.fetchCheckinSessions(), some({sessionid: 2001})],
    ['validateAdminSessionQR', () => sessionCheckins.validateAdminSessionQR(2001, undefined, OTTO), has({success: 1})],
    ['fetchSessionCheckinUsers', () => sessionCheckins.fetchSessionCheckinUsers(2001),
      has({resource: some({userid: OTTO, type: 'sessioncheckin'})})],
    ['attendeeWithSession', () => sessionCheckins.attendeeWithSession(), some({sessionid: 2001, checkinbyid: OTTO})],
    ['clearUncheckedUsersFromRSVP', () => sessionCheckins.clearUncheckedUsersFromRSVP(2010), 'success'],
    ['attendeeCheckinStatusUpdate', () => checkins.attendeeCheckinStatusUpdate(OTTO), true],
    ['updateUserCheckinDate', () => checkins.updateUserCheckinDate(
      {appuserid: OTTO, type: 'whole', actiontype: 'checkout'}), true],
    ['fetchUserCheckinDates', () => checkins.fetchUserCheckinDates(OTTO),
      has({appuserdata: has({checkedin: 1, checkedout: 1})})],
    ['attendeeCheckinStatusBatchUpdate', () => checkins.attendeeCheckinStatusBatchUpdate([{...event, appuserid: ANA,
      checkedin: 1, checkintime: now()}]), true],
    ['executeAttendeeCheckinQueue', () => {
      // The queue is filled within `run`, so each of the three runs adds an entry before sending.
      // An empty queue would not show whether anything gets through.
      store.dispatch(updateKioskCheckinUserQueue({...event, appuserid: ANA, checkintime: now()}));
      return checkins.executeAttendeeCheckinQueue();
    }, true],
    ['fetchCheckinAnalytics', () => checkins.fetchCheckinAnalytics('99'),
      has({checkedinusers: some({appuserid: ANA})})],
    ['fetchLiveUserCount', () => checkins.fetchLiveUserCount(), has({checkedin: anId, checkedout: anId})],
    ['fetchUserCheckinDeatilsByQR', async () => checkins.fetchUserCheckinDeatilsByQR(
      ((await profiles.fetchUserProfile(OTTO)) || {}).userqrstring ?? ''), has({appuserid: OTTO})],

    ['fetchProfileAnswers', () => profiles.fetchProfileAnswers(BEA), some({name: 'company', value: aText})],
    ['updateAttendeeProfileInfo', () => profiles.updateAttendeeProfileInfo({appuserid: BEA, firstname: 'Bo'}), true],
    ['fetchAdminNotifications', () => desk.fetchAdminNotifications(),
      has({response: some({batchno: 'B-6511'}), responseschedule: [has({batchno: 'B-6551'})]})],
    ['deleteNotificationFromAdminTool', () => desk.deleteNotificationFromAdminTool('B-6551', 'schedule'), true],
    ['deleteNotificationFromAdminTool', () => desk.deleteNotificationFromAdminTool('B-6511', 'sent'), true],
    ['fetchAdminNotifications', async () => {
      // On a refusal there may be no result at all. The empty object then leaves both lists
      // undefined, and the row gives [undefined, undefined], which differs from the expected pair.
      const {response, responseschedule} = (await desk.fetchAdminNotifications()) ?? {};
      // Shows what the two deletions above did: the sent batch is gone from its list, while the
      // scheduled one is still there with the status 'cancelled'. Index 0 is enough, as the
      // earlier row expects exactly one scheduled entry.
      return [response?.some(({batchno}) => batchno === 'B-6511'), responseschedule?.[0].status];
    }, [false, 'cancelled']],
    ['searchPushTargets', () => desk.searchPushTargets('rope'), some({title: 'exhibitor'})],
    ['sendAdminPush', () => desk.sendAdminPush({notificationtype: 'push', title: 'Tide', description: 'High at noon',
      targetgroup: 'all', redirecttype: 'none', sendmethod: 'now', scheduledate: ''}), aText],
    ['saveAnnouncement', () => desk.saveAnnouncement('Lunch is served'), true],
    ['exportPollData', () => desk.exportPollData({id: 4003, actiontype: 'social'}),
      has({option1: has({users: expect.arrayContaining([ANA])})})],
    ['exportPollData', () => desk.exportPollData({id: 3401, actiontype: 'poll', export: true}), path('others/')],
    ['sendAttendeeEmailComfirmation', () => desk.sendAttendeeEmailComfirmation('otto@demo.test'), true],
    ['insertBadgePrintLog', () => checkins.insertBadgePrintLog(OTTO), true],
    ['checkBadgePrintLog', () => checkins.checkBadgePrintLog(OTTO), true],
    ['checkBadgePrintLog', () => checkins.checkBadgePrintLog(OTTO, 1), false],

    ['fetchKioskSettings', () => kiosk.fetchKioskSettings(), has({passcode: aText})],
    ['fetchBadgeTemplates', () => kiosk.fetchBadgeTemplates(), {templates: some({isdefault: 1, template: aText}),
      data: expect.arrayContaining([path('files/.*ttf$')]), meta: expect.arrayContaining([path('files/.*txt$')])}],
    ['fetchCheckoutForms', () => kiosk.fetchCheckoutForms(), some({formid: anId, formjson: aText})],
    ['fetchKioskAttendees', () => kiosk.fetchKioskAttendees({offset: 0, limit: 10}), {count: anId,
      rows: some({appuserid: ANA, userqrstring: aText, usercategory_name: aText, form_values: aText})}],
    ['fetchKioskAttendees', () => kiosk.fetchKioskAttendees({offset: 0, limit: 10, since: '2000-01-01 00:00:00'}),
      has({rows: some({appuserid: ANA})})],
    ['searchAttendee', () => kiosk.searchAttendee('Weiss'),
      [has({appuserid: OTTO, userqrstring: aText})]],
    ['fetchKioskAttendeeByCode', async () => kiosk.fetchKioskAttendeeByCode(
      (await kiosk.fetchAttendeeById(ANA))?.[0]?.userqrstring ?? ''), has({appuserid: ANA, usercategory_name: aText})],
    ['fetchKioskAttendeeByCode', () => kiosk.fetchKioskAttendeeByCode(code('U', WILL)), undefined],
    ['fetchKioskAttendeeByCode', () => kiosk.fetchKioskAttendeeByCode(code('U', DINA)), undefined],
    ['fetchAttendeeById', () => kiosk.fetchAttendeeById(ANA), [has({appuserid: ANA, userqrstring: aText})]],
  ],
};

/**
 * The `fetch` that reaches the demo server, kept so that it can be put back each time a fake has
 * taken its place.
 */
let demoServer: typeof fetch;
/**
 * Gathers the types across all people. Being a set, it holds a type once however many rows log it.
 */
const logged = new Set<string>();

// Stands outside the describe blocks, so it runs once for the whole file. One server serves all
// people, and that is why a later person finds what an earlier one did.
beforeAll(async () => {
  await connectApp(serveApp({passcode: PASSCODE}));
  // Has to come after `connectApp` is done: read any earlier, `fetch` might not yet be the one
  // that leads to the demo server.
  demoServer = fetch;
});

// Object.entries keeps the order in which the keys were written, so ana comes first and adam last.
// Adam relies on this: he accepts the join request for community 406 that ana sent, and resolves
// the support chat she began.
describe.each(Object.entries(days))('%s', (name, rows) => {
  // Runs once per person, after the server is connected and before that person's first row.
  beforeAll(async () => {
    // The key in `days` is also the name to sign in with. `fetch` must lead to the demo server
    // here, which the hook after each row sees to.
    await signIn(name);
    // Sets the shared variable that the rows read when they run. The name in the path keeps one
    // person's file apart from another's.
    picture = `${files.cachesPath}/${name}.png`;
    // The content is plain text, not an image. The rows check where a file ends up, not what is in
    // it.
    await files.writeText(picture, 'content');
  });
  // Also runs when a row fails halfway with a fake still in place, so the next row or sign-in is
  // not answered by it. `void` drops the value of the assignment, because Jest wants a hook to
  // return nothing or a promise.
  afterEach(() => void (globalThis.fetch = demoServer));
  // Each row is spread over the three parameters, and its name fills the %s of the title. An
  // operation with several rows therefore has several tests of the same name.
  it.each(rows)('%s', async (_operation, run, expected) => {
    // mockClear gives back the mock itself, so `log` is ready to use and holds no calls from the
    // row before.
    const log = jest.mocked(logGamification).mockClear();
    fakeBackEnd(() => refusal);
    // A rejection counts as undefined: on a refusal an operation may either reject or give an
    // empty result.
    const refused = await run().catch(() => undefined);
    // A refused operation must not look like a successful one: where true is expected, a refusal
    // must not give true. Rows whose expected value is itself in `nothing` are left out, since
    // success and refusal can look alike there, as with a badge log that rightly answers false.
    if (!nothing.includes(expected)) expect(refused).not.toEqual(expected);
    // Points may be logged only once the back end has taken the change. This is checked for each
    // row, also for those the comparison above leaves out.
    expect(log).not.toHaveBeenCalled();

    // A hollow answer must not throw.
    fakeBackEnd(() => hollow);
    // There is no catch here, so a rejection fails the test. The result itself is not looked at.
    await run();

    // Drops what the hollow run may have logged, so that `logged` is filled by answers of the demo
    // server alone.
    log.mockClear();
    // Must happen before the last run, or the hollow fake would answer that one too.
    globalThis.fetch = demoServer;
    // This is the only one of the three runs that changes the demo server, so later rows build on
    // it. toEqual takes an undefined property and a missing one as equal, which is why the quest
    // row can write `award: undefined`.
    expect(await run()).toEqual(expected);
    // Only the first argument, the type, is kept.
    log.mock.calls.forEach(([type]) => logged.add(type));
  });
});

// Depends on the rows above having run, as they fill `logged`. Started alone, it would find an
// empty set and fail.
it('tells the event’s game of what earns points', () => {
  const ofPosts = ['social', 'socialphotopost', 'socialcomment', 'sociallike', 'socialvote'];
  const ofCommunities = ['community', 'communitycomment', 'communitylike'];
  const ofOthers = ['liveqaask', 'liveqalike', 'makeconnection'];
  // Sets are compared whole and without regard to order, so a type that is no longer logged fails
  // just as a new one does. An operation that begins to log another type needs that type in these
  // lists.
  expect(logged).toEqual(new Set([...ofPosts, ...ofCommunities, ...ofOthers, 'ratesession', 'survey']));
});

// Compares the functions of the modules merged here with the names in the tables, so a function
// added to one of them fails this test until it has a row.
it('leaves no operation out', () => {
  // Spreading a module gives its exports by name. Should two modules export the same name, one key
  // remains and a single row answers for both.
  const ofPeople = {...chats, ...comments, ...communities, ...companies, ...leads, ...posts, ...profiles, ...speakers};
  const ofDays = {
    ...activities,
    ...checkins,
    ...desk,
    ...kiosk,
    ...meetings,
    ...sessionCheckins,
    ...sessions,
    ...surveys,
  };
  // `sendPromptToAI` is imported by itself rather than as part of a module object, so it is added
  // by name.
  const all = {...ofPeople, ...ofDays, ...directories, ...uploads, sendPromptToAI};
  // Only the text at the start of a row counts, not the function it calls. A misspelt name leaves
  // the real one missing.
  const asked = new Set(Object.values(days).flatMap(rows => rows.map(([operation]) => operation)));
  // Exports that are not functions, such as constants, need no row. Types don't exist at run time
  // and so never turn up here.
  const isMissing = ([name, member]: [string, unknown]) => typeof member === 'function' && !asked.has(name);
  // Comparing the list itself with [], rather than its length with 0, makes a failure print the
  // names that have no row.
  expect(Object.entries(all).filter(isMissing)).toEqual([]);
});
